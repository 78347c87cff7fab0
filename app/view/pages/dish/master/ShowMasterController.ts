import { Controllers } from '@/core/framework/createClass'
import { RecommendMasterView } from './RecommendMasterView'
import { recommendMasterModel } from './recommendMasterModel'

/** Screen with recommended recipes (`/show/recommend`) or with the posts of experts (`/show/master`). */
export const ShowMasterController = Controllers.createClass({
  models: { recommendMasterModel },

  initialize() {
    this.loadView(RecommendMasterView)
  },
  onCreate() {
    this.recommendMasterModel.fetch()
  },

  render() {
    const { isRecommend, ads, feedActions } = this.recommendMasterModel
    return { isRecommend, ads, feedActions, data: this.recommendMasterModel.getData() }
  },
})
export type ShowMasterController = InstanceType<typeof ShowMasterController>
