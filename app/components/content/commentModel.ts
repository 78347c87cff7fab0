import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { Page } from './contentItem'
import { checkComment, writeComment } from './writeComment'

/** A comment below another one. */
export interface FloorReply {
  contentId: number
  clientName: string
  text: string
  /** What it answers. */
  commentContentId: number
  /** The comment that began the thread. */
  floorCommentContentId: number
  /** Whom it answers. */
  commentClientName: string
  createTime?: string
}

/** A comment that begins a thread, with the replies to it. */
export interface CommentFloor {
  contentId: number
  clientId: number
  clientName: string
  clientImage: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  text: string
  /** What it answers; the root when it answers the content itself. */
  commentContentId: number
  rootCommentContentId: number
  commentClientName: string
  comments?: { data: FloorReply[] }
}

export type FloorItem = CommentFloor & { key: number }

/** A comment while the user writes it. */
export interface NewComment {
  /** What it answers: the content or another comment. */
  contentId: number
  text: string
  /** Whom it answers, when that is a comment. */
  clientName?: string
  /** The content that the comments belong to, where the screen's address doesn't name it. */
  rootId?: number
}

/** Empty while nothing is written. */
export type PendingComment = Immutable<Partial<NewComment>>

export const noComment: PendingComment = toImmutable({})

const withKeys = (floors: CommentFloor[]): FloorItem[] => floors.map((floor) => ({ ...floor, key: floor.contentId }))

/** The comments below the content that the screen's address names, and the one that the user is writing. */
export const commentModel = Models.createClass({
  commentData: slot<PageHelper<FloorItem>>(),
  commentDataByTeacher: slot<PageHelper<FloorItem>>(),
  newComment: noComment,

  initialize() {
    const contentId = this.getSegment(1)
    this.commentData = new PageHelper(
      this,
      `/comment/getFloor?contentId=${contentId}`,
      ({ data, count }: Page<CommentFloor>) => ({ data: withKeys(data), count }),
    )
    this.commentDataByTeacher = new PageHelper(
      this,
      `/comment/getFloorByTeacher?contentId=${contentId}`,
      (data: CommentFloor[]) => ({ data: withKeys(data) }),
    )
  },

  get() {
    return this.commentData.get()
  },
  fetch() {
    return this.commentData.fetch()
  },
  fetchMore() {
    return this.commentData.fetchNext()
  },

  /** The comments that a teacher has answered. */
  getByTeacher() {
    return this.commentDataByTeacher.get()
  },
  fetchByTeacher() {
    return this.commentDataByTeacher.fetch()
  },

  getNewCommentData() {
    return this.newComment
  },

  /** Beginning a comment takes a bound phone; changing and ending it does not. */
  setNewCommentData(value: PendingComment | Partial<NewComment>) {
    const comment = toImmutable(value) as PendingComment
    const store = () => {
      this.newComment = comment
      this.change()
    }
    if (comment.get('contentId') && !this.newComment.get('contentId')) openCommentWarn(() => this.begin(comment, store))
    else store()
  },
  async begin(comment: PendingComment, open: () => void) {
    const checking = checkComment({ contentId: comment.get('contentId') ?? 0, rootId: this.getRootId(comment) })
    if (await page.waitFor(checking)) open()
  },
  getRootId(comment: PendingComment) {
    return comment.get('rootId') ?? this.getSegment(1) ?? undefined
  },

  /** Sends what the user has written, and resolves to whether the service took it. Else it stays as it is. */
  async comment(callback?: () => void, reload?: () => unknown) {
    const sent = this.newComment
    const isSent = await writeComment({
      contentId: sent.get('contentId') ?? 0,
      text: sent.get('text') ?? '',
      rootId: this.getRootId(sent),
      reload,
    })
    if (!isSent) return false
    // By now the user may be writing the next one.
    if (this.newComment === sent) this.setNewCommentData(noComment)
    callback?.()
    return true
  },

  /** Sends it, and loads the list without waiting for that: until this resolves, the text is offered again. */
  async writeComment(callback?: () => void) {
    const reload = () => this.commentData.fetchPrev()
    const isSent = await this.comment(callback, reload)
    if (isSent) reload()
    return isSent
  },
})
export type commentModel = InstanceType<typeof commentModel>
