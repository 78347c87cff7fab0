import { Controllers } from '@/core/framework/createClass'
import { CollectVideoView } from './CollectVideoView'
import { collectVideoModel } from './collectVideoModel'

/** The page that lists the videos of a collection. */
export const CollectVideoController = Controllers.createClass({
  models: { collectVideoModel },

  initialize() {
    this.loadView(CollectVideoView)
  },

  onShow() {
    this.collectVideoModel.fetch()
  },

  render() {
    return { data: this.collectVideoModel.get(), title: this.collectVideoModel.getTitle() }
  },
})
export type CollectVideoController = InstanceType<typeof CollectVideoController>
