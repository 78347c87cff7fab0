import { commentModel, type NewComment } from '@/components/content/commentModel'
import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { remindModel } from '@/view/shared/remindModel'
import { RemindListView } from './RemindListView'
import { remindListModel } from './remindListModel'

/** One list of notifications: what others have done with the user's contents, and the buttons that answer it. */
export const RemindListController = Controllers.createClass({
  models: { remindModel, remindListModel, commentModel },
  passes: {
    remindListModel: ['like', 'reward', 'thank'],
    commentModel: ['setNewCommentData'],
  },

  initialize() {
    this.loadView(RemindListView)
  },

  onShow() {
    this.fetch()
  },

  /** Loads the list, and the counts that it lowers. */
  async fetch() {
    const { kind, list } = this.remindListModel
    this.remindModel.markRead(kind)
    const isLoaded = await list.fetch()
    if (isLoaded && kind !== 'question') await this.remindModel.fetchAllShowRemindCount()
  },

  async thankAll() {
    await this.remindListModel.thankAll()
    await this.fetch()
  },

  comment(key: RowKey) {
    const remind = this.remindListModel.list.getItem(key)
    const contentId = remind.get('id')
    const clientName = remind.get('sendClientName')
    // Who has answered a question is replied to below the answer, which has comments of its own.
    const isAnswer = remind.get('contentType') === ContentType.QUESTION
    const rootId = isAnswer ? contentId : remind.get('rootContent')?.get('contentId')
    this.commentModel.setNewCommentData({ contentId, clientName, text: '', rootId })
  },
  async writeComment() {
    const { contentId = 0, text = '' } = this.commentModel.getNewCommentData().toJS() as Partial<NewComment>
    const isSent = await this.commentModel.comment()
    if (isSent && this.remindListModel.kind === 'question') this.openAnswered(contentId)
    else if (isSent) this.remindListModel.showReply(contentId, text)
    return isSent
  },

  /** Shows the user the reply below the question or the answer that it belongs to. */
  openAnswered(id: number) {
    const reminds = this.remindListModel.list.get().get('data')
    const remind = reminds.find((row) => row.get('id') === id)
    const isWritingNext = this.commentModel.getNewCommentData().get('contentId')
    if (!remind || isWritingNext || !this.isOnTop()) return
    if (remind.get('contentType') === ContentType.QUESTION) page.go(`/answer/${id}`)
    if (remind.get('contentType') === ContentType.ANSWER) page.go(remind.get('rootLink'))
  },

  render() {
    const { kind, list } = this.remindListModel
    return { kind, remindData: list.get(), newComment: this.commentModel.getNewCommentData() }
  },
})
export type RemindListController = InstanceType<typeof RemindListController>
