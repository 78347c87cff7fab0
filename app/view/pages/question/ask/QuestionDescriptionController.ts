import { openTopTip } from '@/core/dialog/tips'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { decode } from '@/core/router/url'
import { message } from '@/core/util/message'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { searchAnswerListModel } from '@/view/shared/searchAnswerListModel'
import { newQuestionModel } from '../newQuestionModel'
import { questionDraft } from '../questionDraft'
import { DescriptionForm } from './DescriptionForm'

/** The service searches for no more characters. */
const LONGEST_KEYWORD = 160

/** The second step of asking: more words, and pictures. Questions like it may have been answered already. */
export const QuestionDescriptionController = Controllers.createClass({
  uses: [asksBeforeLeaving('问题')],
  models: { newQuestionModel, searchAnswerListModel },
  title: '',

  initialize() {
    this.loadView(DescriptionForm)
    this.title = decode(this.newQuestionModel.getSegment(2) ?? '')
  },

  onCreate() {
    this.searchAnswerListModel.fetch([...this.title].slice(0, LONGEST_KEYWORD).join(''))
  },

  /** Publishes the question and leaves both steps. Resolves to whether that is done. */
  async submit(description: string) {
    if (!(await this.post(this.newQuestionModel.addQuestion(this.title, description)))) return false
    if (this.newQuestionModel.getRecipeId()) openTopTip('提问成功，解答后将通知你！')
    else message('发布成功')
    const isSecondStep = page.getCurrentRoutes().at(-2)?.name === 'question/edit'
    if (this.isOnTop()) await page.back(isSecondStep ? 2 : 1)
    return true
  },

  render() {
    const { newQuestionModel, searchAnswerListModel } = this
    return {
      answerData: searchAnswerListModel.getMoreQuestionData(),
      titleDraft: questionDraft(newQuestionModel.getRecipeId(), newQuestionModel.getQueryArgv('contentRecipeStepId')),
    }
  },
})
export type QuestionDescriptionController = InstanceType<typeof QuestionDescriptionController>
