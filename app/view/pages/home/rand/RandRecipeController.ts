import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { RandRecipeView } from './RandRecipeView'
import { randRecipeModel } from './randRecipeModel'

/** Recipes to be surprised by. Who comes back finds the same ones. */
export const RandRecipeController = Controllers.createClass({
  models: { randRecipeModel },

  initialize() {
    this.loadView(RandRecipeView)
  },

  onCreate() {
    return this.randRecipeModel.fetch()
  },

  like(key: RowKey) {
    this.randRecipeModel.like(key)
  },
  reward(key: RowKey) {
    this.randRecipeModel.reward(key)
  },

  render() {
    return { data: this.randRecipeModel.get(), hasFailed: this.randRecipeModel.hasFailed }
  },
})
export type RandRecipeController = InstanceType<typeof RandRecipeController>
