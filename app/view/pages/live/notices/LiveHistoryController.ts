import { Controllers } from '@/core/framework/createClass'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { LiveHistoryView } from './LiveHistoryView'
import { liveClientHistoryModel } from './liveNotices'

/** The page with the live lessons that the user has paid for. */
export const LiveHistoryController = Controllers.createClass({
  uses: [purchaseUpdatesMixin],
  models: { liveClientHistoryModel },

  initialize() {
    this.loadView(LiveHistoryView)
  },
  onShow() {
    this.liveClientHistoryModel.fetch()
  },
  onPurchase() {
    this.onShow()
  },
  render() {
    return { recordData: this.liveClientHistoryModel.get() }
  },
})
export type LiveHistoryController = InstanceType<typeof LiveHistoryController>
