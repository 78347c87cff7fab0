import { Controllers } from '@/core/framework/createClass'
import { rechargeModel } from '@/view/shared/rechargeModel'
import { RechargeView } from './RechargeView'

/** Page with the balance and history of the user's Vondi, the coins that pay for courses. */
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
