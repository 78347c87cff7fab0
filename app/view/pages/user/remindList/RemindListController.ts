import { commentModel, type PendingComment } from '@/components/content/commentModel'
import { Controllers, slot } from '@/core/framework/createClass'
import { ContentType } from '@/core/list/getPageType'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { type RemindKind, remindModel } from '@/view/shared/remindModel'
import { RemindListView } from './RemindListView'

/** The lists by the last word of their address. */
const KINDS: Record<string, RemindKind> = { comment: 'show', other: 'like', reward: 'reward', question: 'question' }

/** One list of notifications: what others have done with the user's contents, and the buttons that answer it. */
export const RemindListController = Controllers.createClass({
  models: { remindModel, commentModel },
  kind: slot<RemindKind>(),

  initialize() {
    this.loadView(RemindListView)
    this.kind = KINDS[this.remindModel.getSegment(1) ?? '']
  },

  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  async fetch() {
    const isLoaded = await this.remindModel.fetchList(this.kind)
    if (isLoaded && this.kind !== 'question') await this.remindModel.fetchAllShowRemindCount()
  },
  fetchMore() {
    return this.remindModel.fetchMore(this.kind)
  },

  comment(key: RowKey) {
    const remind = this.remindModel.lists[this.kind].list.getItem(key)
    const clientName = remind.get('sendClientName')
    const rootId = remind.get('rootContent')?.get('contentId')
    this.commentModel.setNewCommentData({ contentId: remind.get('id'), clientName, text: '', rootId })
  },
  like(key: RowKey) {
    return this.remindModel.like(this.kind, key)
  },
  reward(key: RowKey) {
    return this.remindModel.reward(this.kind, key)
  },
  thank(key: RowKey) {
    return this.remindModel.thank(this.kind, key)
  },
  async thankAll() {
    await this.remindModel.thankAll()
    await this.fetch()
  },

  setNewCommentData(comment: PendingComment) {
    this.commentModel.setNewCommentData(comment)
  },
  async writeComment() {
    const contentId = this.commentModel.getNewCommentData().get('contentId')
    const isSent = await this.commentModel.comment()
    if (isSent && this.kind === 'question') this.openAnswered(contentId)
    return isSent
  },

  /** Shows the user the reply below the question or the answer that it belongs to. */
  openAnswered(id = 0) {
    const remind = this.remindModel
      .getList(this.kind)
      .get('data')
      .find((row) => row.get('id') === id)
    if (!remind || !this.isOnTop()) return
    if (remind.get('contentType') === ContentType.QUESTION) page.go(`/answer/${id}`)
    if (remind.get('contentType') === ContentType.ANSWER) page.go(remind.get('rootLink'))
  },

  render() {
    return {
      kind: this.kind,
      remindData: this.remindModel.getList(this.kind),
      newComment: this.commentModel.getNewCommentData(),
    }
  },
})
export type RemindListController = InstanceType<typeof RemindListController>
