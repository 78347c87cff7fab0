import { openTopTip } from '@/core/dialog/tips'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { decodeSafely } from '@/core/router/url'
import { message } from '@/core/util/message'
import { searchAnswerListModel } from '@/view/shared/searchAnswerListModel'
import { getQuestionDraftName } from '../getQuestionDraftName'
import { newQuestionModel } from '../newQuestionModel'
import { DescriptionForm } from './DescriptionForm'

/** Length of the longest search text that the server accepts, in characters. */
const MAX_KEYWORD_LENGTH = 160

/**
 * Screen for the second step of asking a question: the user can add a description with pictures. It also shows similar
 * questions, which may already have an answer.
 */
export const QuestionDescriptionController = Controllers.createClass({
  models: { newQuestionModel, searchAnswerListModel },
  title: '',

  initialize() {
    this.loadView(DescriptionForm)
    this.title = decodeSafely(this.newQuestionModel.getSegment(2) ?? '')
  },

  onCreate() {
    this.searchAnswerListModel.fetch([...this.title].slice(0, MAX_KEYWORD_LENGTH).join(''))
  },

  /** Publishes the question, then closes the screens of both steps. */
  async submit(description: string) {
    if (!(await this.newQuestionModel.addQuestion(this.title, description))) return false
    if (this.newQuestionModel.getRecipeId()) openTopTip('提问成功，解答后将通知你！')
    else message('发布成功')
    const isSecondStep = () => page.getCurrentRoutes().at(-2)?.name === 'question/edit'
    if (this.isOnTop()) await page.back(isSecondStep() ? 2 : 1)
    return true
  },

  render() {
    const { newQuestionModel, searchAnswerListModel } = this
    return {
      answerData: searchAnswerListModel.getMoreQuestionData(),
      titleDraftName: getQuestionDraftName(
        newQuestionModel.getRecipeId(),
        newQuestionModel.getQueryArgv('contentRecipeStepId'),
      ),
    }
  },
})
export type QuestionDescriptionController = InstanceType<typeof QuestionDescriptionController>
