import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import { RecipeFirstEditView } from './RecipeFirstEditView'
import { recipeFirstEditModel } from './recipeFirstEditModel'

/** The beginning of a new recipe: its cover and its name. */
export const RecipeFirstEditController = Controllers.createClass({
  uses: [staysAwake, asksBeforeLeaving('食谱', '保存')],
  models: { recipeFirstEditModel, recipeClassifyModel },
  passes: { recipeFirstEditModel: ['recipeDataOnChange'] },

  initialize() {
    this.loadView(RecipeFirstEditView)
  },

  onCreate() {
    this.recipeClassifyModel.fetch()
  },
  canClose() {
    // Who leaves something behind has been asked. When the phone ends the window, nobody has left.
    this.recipeFirstEditModel.close()
    return true
  },

  fetchClassify() {
    return this.recipeClassifyModel.fetchOnTap()
  },
  /** Opens the editor of the new recipe. Nothing can be changed meanwhile: the editor would not have it. */
  async addNewRecipe() {
    if (!this.recipeFirstEditModel.getRecipeData().get('image')) return message('请上传食谱封面')
    const contentId = await this.post(withLoading(this.recipeFirstEditModel.addNewRecipe()))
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
