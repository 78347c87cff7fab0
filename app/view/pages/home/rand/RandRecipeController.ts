import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { RandRecipeView } from './RandRecipeView'
import { randRecipeModel } from './randRecipeModel'

/**
 * A page with random recipes. They are loaded in `onCreate`, not in `onShow`, so that users who return from a recipe
 * find the same ones.
 */
export const RandRecipeController = Controllers.createClass({
  models: { randRecipeModel },
  passes: { randRecipeModel: ['fetch', 'like', 'reward'] },

  initialize() {
    this.loadView(withLoadingPage(RandRecipeView, ({ data }) => data.has('recipes'), '发现'))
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
