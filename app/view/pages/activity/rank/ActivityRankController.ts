import { Controllers } from '@/core/framework/createClass'
import { ActivityRankView } from './ActivityRankView'
import { activityRankModel } from './activityRankModel'

export const ActivityRankController = Controllers.createClass({
  models: { activityRankModel },
  passes: { activityRankModel: ['fetchMore'] },

  initialize() {
    this.loadView(ActivityRankView)
  },

  onShow() {
    this.activityRankModel.fetch()
  },

  render() {
    const { activityRankModel: model } = this
    return {
      activityData: model.getActivityData(),
      rankComponentData: model.getComponentData(),
      loading: model.loading,
    }
  },
})
export type ActivityRankController = InstanceType<typeof ActivityRankController>
