import { openTopTip } from '@/core/dialog/tips'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { checkQuestion, newQuestionModel } from '../newQuestionModel'
import { questionDraft } from '../questionDraft'
import { RecipeQuestionView } from './RecipeQuestionView'
import { recipeQuestionModel } from './recipeQuestionModel'

/** What people have asked about a recipe, where one can ask too. */
export const RecipeQuestionController = Controllers.createClass({
  models: { model: recipeQuestionModel, newQuestionModel },

  initialize() {
    this.loadView(RecipeQuestionView)
  },

  onCreate() {
    checkQuestion(this.getDraft())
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

  /** Resolves to whether the question stands. */
  async addQuestion(title: string) {
    const isAsked = await withLoading(this.newQuestionModel.addQuestion(title, ''))
    if (!isAsked) return false
    openTopTip('提问成功，解答后将通知你！')
    if (this.isOnTop()) page.back()
    return true
  },

  getDraft() {
    const { model } = this
    return questionDraft(model.getQueryArgv('recipeContentId'), model.getQueryArgv('contentRecipeStepId'))
  },

  render() {
    const { model } = this
    return {
      data: model.answers.get(),
      clientId: model.getQueryArgv('clientId') ?? undefined,
      draft: this.getDraft(),
    }
  },
})
export type RecipeQuestionController = InstanceType<typeof RecipeQuestionController>
