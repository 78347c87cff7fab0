import { Controllers } from '@/core/framework/createClass'
import { MulboLedgerView } from './MulboLedgerView'
import { mulboLedgerModel } from './mulboLedgerModel'

/** Page with the history of the user's Mulbo (the app's points). */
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
