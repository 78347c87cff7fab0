import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { CollectionActivityView } from './CollectionActivityView'
import { collectionActivityModel } from './collectionActivityModel'

/** The page of a contest that users enter with one of their recipe lists. */
export const CollectionActivityController = Controllers.createClass({
  models: { collectionActivityModel },
  passes: { collectionActivityModel: ['fetch', 'join'] },

  initialize() {
    this.loadView(withLoadingPage(CollectionActivityView, ({ activity }) => !activity.isEmpty(), '所有食单'))
  },

  onCreate() {
    this.collectionActivityModel.fetchActivity()
  },
  onShow() {
    this.fetch()
  },

  render() {
    const { collectionActivityModel } = this
    return {
      activity: collectionActivityModel.getData(),
      loading: collectionActivityModel.activity.loading,
      list: collectionActivityModel.getListData(),
      selectedIndex: collectionActivityModel.selectedIndex,
    }
  },
})
export type CollectionActivityController = InstanceType<typeof CollectionActivityController>
