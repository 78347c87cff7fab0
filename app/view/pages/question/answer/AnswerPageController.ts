import { commentModel, type PendingComment } from '@/components/content/commentModel'
import { reportModel } from '@/components/content/reportModel'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { AnswerPageView } from './AnswerPageView'
import { questionAnswerModel } from './questionAnswerModel'

/** An answer with its comments. */
export const AnswerPageController = Controllers.createClass({
  models: { questionAnswerModel, commentModel, reportModel, loginClientModel },

  initialize() {
    this.loadView(AnswerPageView)
  },

  onCreate() {
    this.onResume()
    this.reportModel.getReportReason()
  },
  onResume() {
    this.fetch()
    this.commentModel.fetch()
  },

  fetch() {
    return this.questionAnswerModel.fetch()
  },
  clickAgreen() {
    this.questionAnswerModel.clickAgreen()
  },
  reward() {
    this.questionAnswerModel.reward()
  },
  followAndUnfollow() {
    this.questionAnswerModel.followAndUnfollow()
  },

  fetchCommentMore() {
    return this.commentModel.fetchMore()
  },
  setNewCommentData(comment: PendingComment) {
    this.commentModel.setNewCommentData(comment)
  },
  writeComment() {
    return this.commentModel.writeComment()
  },

  report(clientId: number, reason: string) {
    return this.reportModel.report(clientId, reason)
  },

  render() {
    const answerData = this.questionAnswerModel.getAnswerData()
    return {
      answerData,
      hasFailed: this.questionAnswerModel.hasFailed,
      commentData: this.commentModel.get(),
      newCommentData: this.commentModel.getNewCommentData(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type AnswerPageController = InstanceType<typeof AnswerPageController>
