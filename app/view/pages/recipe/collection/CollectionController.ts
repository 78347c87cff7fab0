import { adHubModel } from '@/components/content/adHubModel'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { CollectionView } from './CollectionView'
import { collectionModel } from './collectionModel'

/** Id of the ad slot on content pages. */
const AD_PLACEMENT_ID = 1

/** The page of a recipe collection as everybody sees it. For a user's own lists, see `CollectionRecipeController`. */
export const CollectionController = Controllers.createClass({
  models: { collectionModel, adHubModel },
  passes: { collectionModel: ['collect'] },

  initialize() {
    this.loadView(withLoadingPage(CollectionView, ({ collectionData }) => collectionData.has('contentId')))
  },

  onCreate() {
    this.adHubModel.fetch(AD_PLACEMENT_ID)
  },
  onShow() {
    this.fetch()
  },

  fetch() {
    return Promise.all([this.collectionModel.fetch(), this.collectionModel.fetchComponent()])
  },

  render() {
    return {
      collectionData: this.collectionModel.get(),
      loading: { ...this.collectionModel.collection.loading, onRetry: () => this.fetch() },
      componentData: this.collectionModel.getComponentData(),
      adData: this.adHubModel.get(AD_PLACEMENT_ID),
    }
  },
})
export type CollectionController = InstanceType<typeof CollectionController>
