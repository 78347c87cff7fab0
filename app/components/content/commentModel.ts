import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { PaginatedResponse } from './contentItem'
import { writeComment } from './writeComment'

/** A reply to a top-level comment, or to another reply in the same thread. */
export interface CommentReply {
  contentId: number
  clientName: string
  text: string
  /** Id of the comment or reply that this reply answers. */
  commentContentId: number
  /** Id of the comment that started the thread. */
  floorCommentContentId: number
  /** Name of the user that this reply answers. */
  commentClientName: string
  createTime?: string
}

/** A top-level comment with its replies. The server calls such a thread a "floor". */
export interface CommentFloor {
  contentId: number
  clientId: number
  clientName: string
  clientImage: string
  /** Time of the comment in the server's format, e.g. "2024-03-05 20:00:00". */
  createTime: string
  text: string
  /** Id of what this comment replies to: another comment, or the content itself (`rootCommentContentId`). */
  commentContentId: number
  rootCommentContentId: number
  commentClientName: string
  comments?: { data: CommentReply[] }
}

export type CommentThread = CommentFloor & { key: number }

export interface NewComment {
  /** Id of the content or the comment that the user is replying to. */
  contentId: number
  text: string
  /** Name of the user being replied to. Only set for replies to comments. */
  clientName?: string
  /** Id of the content that the comment is about. Only needed if the screen's address doesn't contain this id. */
  rootId?: number
}

/** Empty while the user isn't writing a comment. */
export type CommentDraft = Immutable<Partial<NewComment>>

export const emptyCommentDraft: CommentDraft = toImmutable({})

const addKeys = (floors: CommentFloor[]): CommentThread[] => floors.map((floor) => ({ ...floor, key: floor.contentId }))

/** Comments on the content whose id is in the screen's address, and the comment that the user is writing. */
export const commentModel = Models.createClass({
  commentData: declareField<PageHelper<CommentThread>>(),
  commentDataByTeacher: declareField<PageHelper<CommentThread>>(),
  newComment: emptyCommentDraft,

  initialize() {
    const contentId = this.getSegment(1)
    this.commentData = new PageHelper(
      this,
      `/comment/getFloor?contentId=${contentId}`,
      ({ data, count }: PaginatedResponse<CommentFloor>) => ({ data: addKeys(data), count }),
    )
    this.commentDataByTeacher = new PageHelper(
      this,
      `/comment/getFloorByTeacher?contentId=${contentId}`,
      (data: CommentFloor[]) => ({ data: addKeys(data) }),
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

  /** Returns the teacher's comments on a student's homework. */
  getByTeacher() {
    return this.commentDataByTeacher.get()
  },
  fetchByTeacher() {
    return this.commentDataByTeacher.fetch()
  },

  getNewCommentData() {
    return this.newComment
  },

  /**
   * Stores the comment that the user is writing. When the user starts a comment, this first checks that a phone number
   * is linked to the account, which is required for posting.
   */
  setNewCommentData(value: CommentDraft | Partial<NewComment>) {
    const comment = toImmutable(value) as CommentDraft
    const store = () => {
      this.newComment = comment
      this.change()
    }
    if (comment.get('contentId') && !this.newComment.get('contentId')) openCommentWarn(store)
    else store()
  },

  async comment() {
    const sent = this.newComment
    const isSent = await writeComment({
      contentId: sent.get('contentId') ?? 0,
      text: sent.get('text') ?? '',
      rootId: sent.get('rootId') ?? this.getSegment(1) ?? undefined,
    })
    if (!isSent) return false
    // Don't clear the next comment, which the user may have started while this one was being sent.
    if (this.newComment === sent) this.setNewCommentData(emptyCommentDraft)
    return true
  },

  /**
   * Sends the comment, and then starts to reload the list. Resolves without waiting for the list, because the input
   * closes only when this promise resolves.
   */
  async writeComment() {
    const isSent = await this.comment()
    if (isSent) this.commentData.fetchPrev()
    return isSent
  },
})
export type commentModel = InstanceType<typeof commentModel>
