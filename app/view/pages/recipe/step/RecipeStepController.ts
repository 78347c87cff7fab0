import { withLoadingPage } from '@/components/ui/Loading'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { recipeModel } from '../recipeModel'
import { StepViewer } from './StepViewer'

/** Shows a recipe one step at a time, to follow while baking. `stepNum` in the URL is the index of the initial step. */
export const RecipeStepController = Controllers.createClass({
  uses: [keepAwakeMixin],
  models: { recipeModel },
  passes: { recipeModel: ['fetch'] },

  initialize() {
    this.loadView(withLoadingPage(StepViewer, ({ recipeData }) => recipeData.get('contentId')))
  },

  onShow() {
    this.recipeModel.fetch()
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'black' }
  },

  render() {
    const { recipeModel } = this
    return {
      recipeData: recipeModel.getRecipeData(),
      loading: recipeModel.store.record.loading,
      stepNum: Number(recipeModel.getQueryArgv('stepNum')) || 0,
    }
  },
})
export type RecipeStepController = InstanceType<typeof RecipeStepController>
