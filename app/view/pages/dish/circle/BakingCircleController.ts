import { Controllers } from '@/core/framework/createClass'
import { CircleView } from './CircleView'
import { circleModel } from './circleModel'

/** What people post in a circle of the community. */
export const BakingCircleController = Controllers.createClass({
  models: { circleModel },

  initialize() {
    this.loadView(CircleView)
  },

  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return this.circleModel.fetch()
  },
  fetchMore() {
    return this.circleModel.fetchMore()
  },
  setSelectedIndex(index: number) {
    this.circleModel.setSelectedIndex(index)
  },
  follow() {
    return this.circleModel.followCommunity()
  },

  render() {
    const { title, isFollow, communityData, selectedIndex, feedActions } = this.circleModel
    return { title, isFollow, communityData, selectedIndex, feedActions, lists: this.circleModel.getLists() }
  },
})
export type BakingCircleController = InstanceType<typeof BakingCircleController>
