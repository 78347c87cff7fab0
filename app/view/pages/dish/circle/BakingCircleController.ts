import { Controllers } from '@/core/framework/createClass'
import { CircleView } from './CircleView'
import { circleModel } from './circleModel'

/** Screen of a circle: the community's posts about one topic. */
export const BakingCircleController = Controllers.createClass({
  models: { circleModel },
  passes: { circleModel: ['fetch', 'setSelectedIndex', 'followCommunity'] },

  initialize() {
    this.loadView(CircleView)
  },

  onShow() {
    this.fetch()
  },

  render() {
    const { circle, selectedIndex, feedActions } = this.circleModel
    return { communityData: circle.get(), selectedIndex, feedActions, lists: this.circleModel.getLists() }
  },
})
export type BakingCircleController = InstanceType<typeof BakingCircleController>
