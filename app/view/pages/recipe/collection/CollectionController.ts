import { adHubModel } from '@/components/content/adHubModel'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { CollectionView } from './CollectionView'
import { collectionModel } from './collectionModel'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1

/** A recipe collection with everything that is in it. */
export const CollectionController = Controllers.createClass({
  models: { collectionModel, adHubModel },
  passes: { collectionModel: ['collect'] },

  initialize() {
    this.loadView(whenLoaded(CollectionView, ({ collectionData }) => collectionData.has('contentId')))
  },

  onCreate() {
    this.adHubModel.fetch(AD_LOCATION)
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
      adData: this.adHubModel.get(AD_LOCATION),
    }
  },
})
export type CollectionController = InstanceType<typeof CollectionController>
