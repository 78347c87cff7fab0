import { adHubModel } from '@/components/content/adHubModel'
import { Controllers } from '@/core/framework/createClass'
import { CollectionView } from './CollectionView'
import { collectionModel } from './collectionModel'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1

/** A recipe collection with everything that is in it. */
export const CollectionController = Controllers.createClass({
  models: { collectionModel, adHubModel },

  initialize() {
    this.loadView(CollectionView)
  },

  onCreate() {
    this.fetch()
    this.adHubModel.fetch(AD_LOCATION)
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return Promise.all([this.collectionModel.fetch(), this.collectionModel.fetchComponent()])
  },
  fetchComponentMore() {
    return this.collectionModel.fetchComponentMore()
  },
  collect() {
    return this.collectionModel.collect()
  },

  render() {
    return {
      collectionData: this.collectionModel.get(),
      hasFailed: this.collectionModel.hasFailed,
      componentData: this.collectionModel.getComponentData(),
      adData: this.adHubModel.get(AD_LOCATION),
    }
  },
})
export type CollectionController = InstanceType<typeof CollectionController>
