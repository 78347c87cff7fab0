import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { reportModel } from '@/components/content/reportModel'
import { checkComment, writeComment } from '@/components/content/writeComment'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import type { Answer } from '../questionTypes'
import { QuestionScreen } from './QuestionScreen'
import { questionModel } from './questionModel'

/** A question with its answers. */
export const QuestionController = Controllers.createClass({
  models: { questionModel, loginClientModel, reportModel },
  passes: { questionModel: ['agreeAnswer', 'rewardAnswer'], reportModel: ['report'] },
  /** The first comment on an answer, while the user writes it. */
  comment: undefined as { answer: Answer } | undefined,

  initialize() {
    this.loadView(whenLoaded(QuestionScreen, ({ questionData }) => questionData.get('contentId')))
  },

  onCreate() {
    this.reportModel.getReportReason()
  },
  onShow() {
    this.questionModel.fetch()
  },

  /** The user pulls the page down: what has failed before is read again, too. */
  refresh() {
    this.reportModel.getReportReason()
    return this.questionModel.fetch()
  },

  fetchClickCollect() {
    this.questionModel.fetchClickCollect()
    setLastType(CollectTypes.QUESTION)
  },
  /** Opens the field for a comment on an answer, or closes it. */
  async setComment(answer?: Answer) {
    const contentId = answer?.get('contentId')
    if (contentId && !(await page.waitFor(checkComment({ contentId, rootId: contentId })))) return
    this.comment = answer && { answer }
    this.__update()
  },
  /** Sends the comment. Its answer then opens with it, unless the user has gone on to something else by then. */
  async sendComment(text: string) {
    const { comment } = this
    if (!comment) return false
    if (!text.trim()) {
      message('请输入评论')
      return false
    }
    const { answer } = comment
    const contentId = answer.get('contentId')
    if (!(await writeComment({ contentId, text, rootId: contentId }))) return false
    if (this.comment === comment) {
      this.setComment()
      if (this.isOnTop()) page.go(answer.get('link'))
    } else {
      this.questionModel.answers.fetch()
    }
    return true
  },

  /** Tells who has shared the question, unless it was opened by such a link. */
  getShareLink() {
    const clientId = this.questionModel.getQueryArgv('clientId') ?? this.loginClientModel.get().get('clientId')
    return withQuery(`/question/${this.questionModel.contentId}`, { clientId })
  },

  render() {
    const { question, answers } = this.questionModel
    return {
      questionData: question.get(),
      loading: question.loading,
      answersData: answers.get(),
      /** The answer that the user comments on. */
      commentedId: this.comment?.answer.get('contentId'),
      shareLink: this.getShareLink(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type QuestionController = InstanceType<typeof QuestionController>
