import { message } from '@/core/dialog/message'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { keepsUnsent } from '@/view/shared/keepsUnsent'
import { AnswerEditView } from './AnswerEditView'
import { questionAnswerEditModel } from './questionAnswerEditModel'

/** Answers a question. With an `answerId` in its address the page changes that answer. */
export const AnswerEditController = Controllers.createClass({
  uses: [keepsUnsent('回答')],
  models: { questionAnswerEditModel },

  initialize() {
    this.loadView(AnswerEditView)
  },

  onCreate() {
    this.fetch()
  },

  fetch() {
    return this.questionAnswerEditModel.fetch()
  },

  /** Publishes the answer and leaves. Resolves to whether that is done. */
  async submit(text: string) {
    const { answerId } = this.questionAnswerEditModel
    if (!(await this.settle(this.questionAnswerEditModel.submit(text)))) return false
    message(answerId ? '修改成功' : '发布成功')
    const next = answerId ? null : this.questionAnswerEditModel.getQueryArgv('redirect')
    if (this.isOnTop()) await (next ? page.replaceCurrent(next) : page.back(1))
    return true
  },

  render() {
    const { answerText, hasFailed } = this.questionAnswerEditModel
    return { answerText, hasFailed }
  },
})
export type AnswerEditController = InstanceType<typeof AnswerEditController>
