import { Controllers } from '@/core/framework/createClass'
import { DiscoverCircleView } from './DiscoverCircleView'
import { foundLikeModel } from './foundLikeModel'

/** Screen with all topics of the community: circles (posts about one topic) and tribes (groups of users). */
export const DiscoverCircleController = Controllers.createClass({
  models: { foundLikeModel },

  initialize() {
    this.loadView(DiscoverCircleView)
  },

  onShow() {
    this.foundLikeModel.fetchLimit()
  },

  render() {
    return { limitData: this.foundLikeModel.getLimit() }
  },
})
export type DiscoverCircleController = InstanceType<typeof DiscoverCircleController>
