import { Controllers } from '@/core/framework/createClass'
import { DiscoverCircleView } from './DiscoverCircleView'
import { foundLikeModel } from './foundLikeModel'

/** Screen with all circles and tribes of the community. */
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
