import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { pendingPicturesMixin } from '@/view/shared/pendingPicturesMixin'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import { RecipeFirstEditView } from './RecipeFirstEditView'
import { recipeFirstEditModel } from './recipeFirstEditModel'

/** The page that creates a recipe. The user enters a cover, a title and a category, and continues in the editor. */
export const RecipeFirstEditController = Controllers.createClass({
  uses: [keepAwakeMixin, pendingPicturesMixin],
  models: { recipeFirstEditModel, recipeClassifyModel },
  passes: { recipeFirstEditModel: ['recipeDataOnChange'] },

  initialize() {
    this.loadView(RecipeFirstEditView)
  },

  onCreate() {
    this.recipeClassifyModel.fetch()
  },
  canClose() {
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
    const contentId = await withLoading(this.recipeFirstEditModel.addNewRecipe())
    if (contentId && this.isOnTop()) await page.replaceCurrent(`/recipe/${contentId}/edit/`)
  },

  render() {
    return {
      recipeData: this.recipeFirstEditModel.getRecipeData(),
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeFirstEditController = InstanceType<typeof RecipeFirstEditController>
