import { Controllers } from '@/core/framework/createClass'
import { rechargeModel } from '@/view/shared/rechargeModel'
import { RechargeView } from './RechargeView'

/** The user's account of coins. */
export const RechargeController = Controllers.createClass({
  models: { rechargeModel },

  initialize() {
    this.loadView(RechargeView)
  },
  onShow() {
    this.rechargeModel.fetchTotalCoins()
    this.rechargeModel.fetchHistory()
  },

  render() {
    const { rechargeModel } = this
    return {
      historyData: rechargeModel.getHistory(),
      totalCoins: rechargeModel.getTotalCoins(),
      loading: rechargeModel.total.loading,
    }
  },
})
export type RechargeController = InstanceType<typeof RechargeController>
