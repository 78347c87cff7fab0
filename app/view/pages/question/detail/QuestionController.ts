import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { reportModel } from '@/components/content/reportModel'
import { message } from '@/core/dialog/message'
import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { Answer } from '../questionTypes'
import { QuestionView } from './QuestionView'
import { questionModel } from './questionModel'

/** A question with its answers. */
export const QuestionController = Controllers.createClass({
  models: { questionModel, loginClientModel, reportModel },

  initialize() {
    this.loadView(QuestionView)
  },

  onCreate() {
    this.onResume()
    this.reportModel.getReportReason()
  },
  onResume() {
    this.fetch()
  },

  /** Resolves when the question and its answers are there. */
  fetch() {
    return Promise.all([this.questionModel.fetch(), this.questionModel.fetchAnswers()])
  },
  fetchAnswersMore() {
    return this.questionModel.fetchAnswersMore()
  },

  fetchClickCollect() {
    this.questionModel.fetchClickCollect()
    setLastType(CollectTypes.QUESTION)
  },
  agreeAnswer(key: RowKey) {
    this.questionModel.agreeAnswer(key)
  },
  rewardAnswer(key: RowKey) {
    this.questionModel.rewardAnswer(key)
  },
  /** Writes a comment on an answer, which then opens with it. Resolves to whether the service took it. */
  async comment(answer: Answer, text: string) {
    const isSent = await this.questionModel.comment(answer.get('contentId'), text)
    if (isSent && this.isOnTop()) page.go(answer.get('link'))
    return isSent
  },
  async report(clientId: number, reason: string) {
    if (await this.reportModel.report(clientId, reason)) message('举报成功')
  },

  /** Tells who has shared the question, unless it was opened by such a link. */
  getShareLink() {
    const clientId = this.questionModel.getQueryArgv('clientId') ?? this.loginClientModel.get().get('clientId')
    return withQuery(`/question/${this.questionModel.contentId}`, { clientId })
  },

  render() {
    return {
      questionData: this.questionModel.getQuestionData(),
      hasFailed: this.questionModel.hasFailed,
      answersData: this.questionModel.getAnswersData(),
      shareLink: this.getShareLink(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type QuestionController = InstanceType<typeof QuestionController>
