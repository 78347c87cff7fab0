import { Controllers } from '@/core/framework/createClass'
import { allRecipeCollectionModel } from '@/view/shared/allRecipeCollectionModel'
import { AllRecipeCollectionView } from './AllRecipeCollectionView'

/** The page with the recipe collections that Panquo recommends. The collections were created by users. */
export const AllRecipeCollectionController = Controllers.createClass({
  models: { model: allRecipeCollectionModel },

  initialize() {
    this.loadView(AllRecipeCollectionView)
  },

  onCreate() {
    this.model.fetch()
  },

  render() {
    return { data: this.model.getData() }
  },
})
export type AllRecipeCollectionController = InstanceType<typeof AllRecipeCollectionController>
