import { staysAwake } from '@/core/device/keepAwake'
import { withLoading } from '@/core/dialog/loading'
import { Controllers } from '@/core/framework/createClass'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import type { RecipeMembers } from '../recipe'
import { RecipeFirstEditView } from './RecipeFirstEditView'
import { recipeFirstEditModel } from './recipeFirstEditModel'

/** The beginning of a new recipe: its cover and its name. */
export const RecipeFirstEditController = Controllers.createClass({
  uses: [staysAwake],
  models: { recipeFirstEditModel, recipeClassifyModel },

  initialize() {
    this.loadView(RecipeFirstEditView)
  },

  onCreate() {
    this.fetchClassify()
  },

  fetchClassify() {
    return this.recipeClassifyModel.fetch()
  },
  recipeDataOnChange(changes: Partial<RecipeMembers>) {
    this.recipeFirstEditModel.recipeDataOnChange(changes)
  },
  setCoverUnstored(isUnstored: boolean) {
    this.recipeFirstEditModel.setCoverUnstored(isUnstored)
  },
  /** Nothing can be changed meanwhile: the editor that opens would not have it. */
  addNewRecipe() {
    return withLoading(this.recipeFirstEditModel.addNewRecipe())
  },

  render() {
    return {
      recipeData: this.recipeFirstEditModel.getRecipeData(),
      isCoverUnstored: this.recipeFirstEditModel.isCoverUnstored,
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeFirstEditController = InstanceType<typeof RecipeFirstEditController>
