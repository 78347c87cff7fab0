import { openTopTip } from '@/core/dialog/tips'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { getQuestionDraftName } from '../getQuestionDraftName'
import { newQuestionModel } from '../newQuestionModel'
import { RecipeQuestionView } from './RecipeQuestionView'
import { recipeQuestionModel } from './recipeQuestionModel'

/** Screen with the answered questions about a recipe. Users can also ask a new one here. */
export const RecipeQuestionController = Controllers.createClass({
  models: { model: recipeQuestionModel, newQuestionModel },

  initialize() {
    this.loadView(RecipeQuestionView)
  },

  onShow() {
    this.model.answers.fetch()
  },

  like(index: number) {
    this.model.answers.like(index)
  },
  reward(index: number) {
    this.model.answers.reward(index)
  },

  async addQuestion(title: string) {
    const isAsked = await withLoading(this.newQuestionModel.addQuestion(title, ''))
    if (!isAsked) return false
    openTopTip('提问成功，解答后将通知你！')
    if (this.isOnTop()) page.back()
    return true
  },

  getDraftName() {
    const { model } = this
    return getQuestionDraftName(model.getQueryArgv('recipeContentId'), model.getQueryArgv('contentRecipeStepId'))
  },

  render() {
    const { model } = this
    return {
      data: model.answers.get(),
      clientId: model.getQueryArgv('clientId') ?? undefined,
      draftName: this.getDraftName(),
    }
  },
})
export type RecipeQuestionController = InstanceType<typeof RecipeQuestionController>
