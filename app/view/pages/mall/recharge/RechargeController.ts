import { Controllers } from '@/core/framework/createClass'
import { rechargeModel } from '@/view/shared/rechargeModel'
import { RechargeView } from './RechargeView'

/** The user's account of coins. */
export const RechargeController = Controllers.createClass({
  models: { rechargeModel },

  initialize() {
    this.loadView(RechargeView)
  },
  onCreate() {
    this.fetch()
  },
  onResume() {
    // After a login the account is another one.
    if (this.rechargeModel.getTotalCoins() === undefined) this.fetch()
  },

  fetch() {
    this.rechargeModel.fetchTotalCoins()
    this.rechargeModel.fetchHistory()
  },

  fetchMoreHistory() {
    return this.rechargeModel.fetchMoreHistory()
  },

  render() {
    return { historyData: this.rechargeModel.getHistory(), totalCoins: this.rechargeModel.getTotalCoins() }
  },
})
export type RechargeController = InstanceType<typeof RechargeController>
