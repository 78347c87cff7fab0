import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { recipeModel } from '../recipeModel'
import { RecipeStepView } from './RecipeStepView'

/** A recipe step by step, to be followed while baking. `stepNum` of its address is the place of the first step shown. */
export const RecipeStepController = Controllers.createClass({
  uses: [staysAwake],
  models: { recipeModel },

  initialize() {
    this.loadView(RecipeStepView)
  },

  onCreate() {
    if (!this.recipeModel.getRecipeData().get('contentId')) this.fetch()
  },

  onDestroy() {
    this.recipeModel.close()
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'black' }
  },

  /** Loads the recipe, with its amounts for so many servings. */
  fetch(quantity?: string) {
    return this.recipeModel.fetch(quantity)
  },

  render() {
    const { recipeModel } = this
    return {
      recipeData: recipeModel.getRecipeData(),
      hasFailed: recipeModel.shared.hasFailed,
      stepNum: Number(recipeModel.getQueryArgv('stepNum')) || 0,
    }
  },
})
export type RecipeStepController = InstanceType<typeof RecipeStepController>
