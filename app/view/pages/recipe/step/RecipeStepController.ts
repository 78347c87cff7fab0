import { whenLoaded } from '@/components/ui/Loading'
import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { recipeModel } from '../recipeModel'
import { StepViewer } from './StepViewer'

/** A recipe step by step, to be followed while baking. `stepNum` of its address is the index of the first step shown. */
export const RecipeStepController = Controllers.createClass({
  uses: [staysAwake],
  models: { recipeModel },
  passes: { recipeModel: ['fetch'] },

  initialize() {
    this.loadView(whenLoaded(StepViewer, ({ recipeData }) => recipeData.get('contentId')))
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
      loading: recipeModel.shared.record.loading,
      stepNum: Number(recipeModel.getQueryArgv('stepNum')) || 0,
    }
  },
})
export type RecipeStepController = InstanceType<typeof RecipeStepController>
