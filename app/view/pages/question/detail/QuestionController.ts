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
  /** The first comment on an answer, while the user writes it. */
  comment: undefined as { answer: Answer } | undefined,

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
  /** Opens the field for a comment on an answer, or closes it. */
  setComment(answer?: Answer) {
    this.comment = answer && { answer }
    this.__update()
  },
  /** Sends the comment. Its answer then opens with it, unless the user has gone on to something else by then. */
  async sendComment(text: string) {
    const { comment } = this
    if (!comment) return
    if (!text.trim()) return message('请输入评论')
    const { answer } = comment
    if (!(await this.questionModel.comment(answer.get('contentId'), text))) return
    if (this.comment !== comment) return this.questionModel.fetchAnswers()
    this.setComment()
    if (this.isOnTop()) page.go(answer.get('link'))
  },
  report(clientId: number, reason: string) {
    return this.reportModel.report(clientId, reason)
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
      isCommenting: Boolean(this.comment),
      shareLink: this.getShareLink(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type QuestionController = InstanceType<typeof QuestionController>
