import { Controllers } from '@/core/framework/createClass'
import { MulboLedgerView } from './MulboLedgerView'
import { mulboLedgerModel } from './mulboLedgerModel'

/** The ledger of the user's Mulbo. */
export const MulboLedgerController = Controllers.createClass({
  models: { mulboLedgerModel },

  initialize() {
    this.loadView(MulboLedgerView)
  },
  onShow() {
    this.mulboLedgerModel.fetch()
  },

  render() {
    return { entries: this.mulboLedgerModel.get() }
  },
})
export type MulboLedgerController = InstanceType<typeof MulboLedgerController>
