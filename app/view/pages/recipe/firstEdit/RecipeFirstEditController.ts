import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { createConfirmLeavingMixin } from '@/view/shared/createConfirmLeavingMixin'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import { RecipeFirstEditView } from './RecipeFirstEditView'
import { recipeFirstEditModel } from './recipeFirstEditModel'

/** The page that creates a recipe. The user enters a cover, a title and a category, and continues in the editor. */
export const RecipeFirstEditController = Controllers.createClass({
  uses: [keepAwakeMixin, createConfirmLeavingMixin('食谱', '保存')],
  models: { recipeFirstEditModel, recipeClassifyModel },
  passes: { recipeFirstEditModel: ['recipeDataOnChange'] },

  initialize() {
    this.loadView(RecipeFirstEditView)
  },

  onCreate() {
    this.recipeClassifyModel.fetch()
  },
  canClose() {
    // The user has already confirmed that the input may be discarded: see `createConfirmLeavingMixin`. If the system
    // closes the app, `canClose` isn't called, and the stored input is kept.
    this.recipeFirstEditModel.close()
    return true
  },

  fetchClassify() {
    return this.recipeClassifyModel.fetchOnTap()
  },
  /**
   * Creates the recipe and opens it in the editor. Meanwhile, the loading indicator blocks the form: later changes
   * would not get into the editor.
   */
  async addNewRecipe() {
    if (!this.recipeFirstEditModel.getRecipeData().get('image')) return message('请上传食谱封面')
    const contentId = await this.post(withLoading(this.recipeFirstEditModel.addNewRecipe()))
    if (contentId) await this.leaveAfterPost(() => page.replaceCurrent(`/recipe/${contentId}/edit/`))
  },

  render() {
    return {
      recipeData: this.recipeFirstEditModel.getRecipeData(),
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeFirstEditController = InstanceType<typeof RecipeFirstEditController>
