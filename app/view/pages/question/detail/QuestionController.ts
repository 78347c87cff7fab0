import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { reportModel } from '@/components/content/reportModel'
import { writeComment } from '@/components/content/writeComment'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { message } from '@/core/util/message'
import type { Answer } from '../questionTypes'
import { QuestionScreen } from './QuestionScreen'
import { questionModel } from './questionModel'

export const QuestionController = Controllers.createClass({
  models: { questionModel, reportModel },
  passes: { questionModel: ['agreeAnswer', 'rewardAnswer'], reportModel: ['report'] },
  /**
   * The answer that the user is commenting on. Undefined while the comment input is closed. Each time the input opens,
   * this is a new object, so that `sendComment` can tell whether the input has been closed or reopened in the meantime.
   */
  commentInput: undefined as { answer: Answer } | undefined,

  initialize() {
    this.loadView(withLoadingPage(QuestionScreen, ({ questionData }) => questionData.get('contentId')))
  },

  onCreate() {
    this.reportModel.getReportReason()
  },
  onShow() {
    this.questionModel.fetch()
  },

  /** Called on pull-to-refresh. Also loads the report reasons, in case that has failed before. */
  refresh() {
    this.reportModel.getReportReason()
    return this.questionModel.fetch()
  },

  fetchClickCollect() {
    this.questionModel.fetchClickCollect()
    setLastType(CollectTypes.QUESTION)
  },
  /** Opens the input for a comment on an answer, or closes it if there is no `answer`. */
  setComment(answer?: Answer) {
    this.commentInput = answer && { answer }
    this.__update()
  },
  /**
   * Sends the comment, then closes the input and opens the screen of the answer, unless the user has closed the input
   * or left the screen in the meantime. Resolves to true if the comment was sent.
   */
  async sendComment(text: string) {
    const { commentInput } = this
    if (!commentInput) return false
    if (!text.trim()) {
      message('请输入评论')
      return false
    }
    const { answer } = commentInput
    const contentId = answer.get('contentId')
    if (!(await writeComment({ contentId, text }))) return false
    if (this.commentInput === commentInput) {
      this.setComment()
      if (this.isOnTop()) page.go(answer.get('link'))
    } else {
      this.questionModel.answers.fetch()
    }
    return true
  },

  getShareLink() {
    const clientId = this.questionModel.getQueryArgv('clientId') ?? loginState.getClientId()
    return withQuery(`/question/${this.questionModel.contentId}`, { clientId })
  },

  render() {
    const { question, answers } = this.questionModel
    return {
      questionData: question.get(),
      loading: question.loading,
      answersData: answers.get(),
      commentedAnswerId: this.commentInput?.answer.get('contentId'),
      shareLink: this.getShareLink(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type QuestionController = InstanceType<typeof QuestionController>
