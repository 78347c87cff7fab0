import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { AnswerEditView } from './AnswerEditView'
import { questionAnswerEditModel } from './questionAnswerEditModel'

/** Answers a question. With an `answerId` in its address the page changes that answer. */
export const AnswerEditController = Controllers.createClass({
  uses: [asksBeforeLeaving('修改', '保存')],
  models: { questionAnswerEditModel },

  initialize() {
    // A field that opened empty would let the user overwrite the answer unseen.
    this.loadView(whenLoaded(AnswerEditView, ({ isNew, formerText }) => isNew || formerText !== undefined))
  },

  onCreate() {
    this.questionAnswerEditModel.fetch()
  },

  /** Publishes a new answer and leaves. Resolves to whether that is done. */
  async addAnswer(text: string) {
    if (!(await this.questionAnswerEditModel.addAnswer(text))) return false
    message('发布成功')
    const next = this.questionAnswerEditModel.getQueryArgv('redirect')
    if (this.isOnTop()) await (next && page.isScreen(next) ? page.replaceCurrent(next) : page.back(1))
    return true
  },

  /** The same for an answer that stands already. */
  async modAnswer(text: string) {
    if (!(await this.post(this.questionAnswerEditModel.modAnswer(text)))) return false
    message('修改成功')
    if (this.isOnTop()) await page.back(1)
    return true
  },

  render() {
    const { questionId, answerId, former } = this.questionAnswerEditModel
    return { questionId, isNew: !answerId, formerText: former.get().get('text'), loading: former.loading }
  },
})
export type AnswerEditController = InstanceType<typeof AnswerEditController>
