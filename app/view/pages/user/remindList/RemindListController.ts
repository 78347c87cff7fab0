import { commentModel, type NewComment } from '@/components/content/commentModel'
import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { remindModel } from '@/view/shared/remindModel'
import { RemindListView } from './RemindListView'
import { remindListModel } from './remindListModel'

/** The page for one kind of notifications, such as comments or rewards, with buttons to respond. */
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

  /** Loading the notifications marks them as read on the server. */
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
    // If the sender has answered the user's question, the reply is a comment on that answer, not on the question.
    const isAnswer = remind.get('contentType') === ContentType.QUESTION
    const rootId = isAnswer ? contentId : remind.get('rootContent')?.get('contentId')
    this.commentModel.setNewCommentData({ contentId, clientName, text: '', rootId })
  },
  async writeComment() {
    const { contentId = 0, text = '' } = this.commentModel.getNewCommentData().toJS() as Partial<NewComment>
    const isSent = await this.commentModel.comment()
    if (isSent && this.remindListModel.kind === 'question') this.openReplyPage(contentId)
    else if (isSent) this.remindListModel.showReply(contentId, text)
    return isSent
  },

  /** After the user has replied to a notification about a question, opens the page where the reply is shown. */
  openReplyPage(id: number) {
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
