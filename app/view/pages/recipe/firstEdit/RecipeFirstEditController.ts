import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import type { RecipeMembers } from '../recipe'
import { RecipeFirstEditView } from './RecipeFirstEditView'
import { recipeFirstEditModel } from './recipeFirstEditModel'

/** The beginning of a new recipe: its cover and its name. */
export const RecipeFirstEditController = Controllers.createClass({
  ...staysAwake,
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
  addNewRecipe() {
    return this.recipeFirstEditModel.addNewRecipe()
  },

  render() {
    return {
      recipeData: this.recipeFirstEditModel.getRecipeData(),
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeFirstEditController = InstanceType<typeof RecipeFirstEditController>
