import { Controllers } from '@/core/framework/createClass'
import { CollectionActivityView } from './CollectionActivityView'
import { collectionActivityModel } from './collectionActivityModel'

/** The activity in which users enter their recipe lists. */
export const CollectionActivityController = Controllers.createClass({
  models: { collectionActivityModel },

  initialize() {
    this.loadView(CollectionActivityView)
  },

  onCreate() {
    this.fetch()
    return this.collectionActivityModel.fetchActivity()
  },
  onResume() {
    this.fetch()
  },

  fetch(index?: number) {
    return this.collectionActivityModel.fetch(index)
  },
  fetchMore() {
    return this.collectionActivityModel.fetchMore()
  },
  join() {
    this.collectionActivityModel.join()
  },

  render() {
    const { collectionActivityModel } = this
    return {
      activity: collectionActivityModel.getData(),
      hasFailed: collectionActivityModel.hasFailed,
      list: collectionActivityModel.getListData(),
      selectedIndex: collectionActivityModel.selectedIndex,
    }
  },
})
export type CollectionActivityController = InstanceType<typeof CollectionActivityController>
