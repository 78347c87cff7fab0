import { Controllers } from '@/core/framework/createClass'
import { RandRecipeView } from './RandRecipeView'
import { randRecipeModel } from './randRecipeModel'

/** Recipes to be surprised by. Who comes back finds the same ones. */
export const RandRecipeController = Controllers.createClass({
  models: { randRecipeModel },
  passes: { randRecipeModel: ['fetch', 'like', 'reward'] },

  initialize() {
    this.loadView(RandRecipeView)
  },

  onCreate() {
    this.randRecipeModel.fetch()
  },

  render() {
    return { data: this.randRecipeModel.get(), loading: this.randRecipeModel.batch.loading }
  },
})
export type RandRecipeController = InstanceType<typeof RandRecipeController>
