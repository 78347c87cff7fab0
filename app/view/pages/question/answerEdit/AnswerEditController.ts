import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { AnswerEditView } from './AnswerEditView'
import { questionAnswerEditModel } from './questionAnswerEditModel'

/** Screen for writing an answer to a question. If the URL has an `answerId`, the user edits that answer instead. */
export const AnswerEditController = Controllers.createClass({
  models: { questionAnswerEditModel },

  initialize() {
    // Don't show the form until the existing answer is loaded. With an empty form, the user could overwrite the answer
    // without seeing it.
    this.loadView(withLoadingPage(AnswerEditView, ({ isNew, formerText }) => isNew || formerText !== undefined))
  },

  onCreate() {
    this.questionAnswerEditModel.fetch()
  },

  /**
   * Publishes a new answer, then opens the page in the URL parameter `redirect`, or goes back if there is none.
   * Resolves to true on success.
   */
  async addAnswer(text: string) {
    if (!(await this.questionAnswerEditModel.addAnswer(text))) return false
    message('发布成功')
    const next = this.questionAnswerEditModel.getQueryArgv('redirect')
    if (this.isOnTop()) await (next && page.isAppScreenUrl(next) ? page.replaceCurrent(next) : page.back(1))
    return true
  },

  async modAnswer(text: string) {
    if (!(await this.questionAnswerEditModel.modAnswer(text))) return false
    message('修改成功')
    if (this.isOnTop()) await page.back(1)
    return true
  },

  render() {
    const { draftName, answerId, savedAnswer } = this.questionAnswerEditModel
    return { draftName, isNew: !answerId, formerText: savedAnswer.get().get('text'), loading: savedAnswer.loading }
  },
})
export type AnswerEditController = InstanceType<typeof AnswerEditController>
