import { Controllers } from '@/core/framework/createClass'
import { ActivityRankView } from './ActivityRankView'
import { activityRankModel } from './activityRankModel'

export const ActivityRankController = Controllers.createClass({
  models: { activityRankModel },

  initialize() {
    this.loadView(ActivityRankView)
  },

  onCreate() {
    return this.activityRankModel.fetch()
  },
  onResume() {
    this.activityRankModel.fetch()
  },
  fetchMore() {
    return this.activityRankModel.fetchMore()
  },

  render() {
    const { activityRankModel: model } = this
    return {
      activityData: model.getActivityData(),
      rankComponentData: model.getComponentData(),
      hasFailed: model.hasFailed,
    }
  },
})
export type ActivityRankController = InstanceType<typeof ActivityRankController>
