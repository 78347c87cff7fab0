import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { RandRecipeView } from './RandRecipeView'
import { randRecipeModel } from './randRecipeModel'

/** Recipes to be surprised by. Who comes back finds the same ones. */
export const RandRecipeController = Controllers.createClass({
  models: { randRecipeModel },
  passes: { randRecipeModel: ['fetch', 'like', 'reward'] },

  initialize() {
    this.loadView(whenLoaded(RandRecipeView, ({ data }) => data.has('recipes'), '发现'))
  },

  onCreate() {
    this.randRecipeModel.fetch()
  },

  render() {
    const { batch } = this.randRecipeModel
    return { data: batch.get(), loading: batch.loading }
  },
})
export type RandRecipeController = InstanceType<typeof RandRecipeController>
