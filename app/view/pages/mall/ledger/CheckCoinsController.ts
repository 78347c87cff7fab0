import { Controllers } from '@/core/framework/createClass'
import { CheckCoinsView } from './CheckCoinsView'
import { checkCoinsModel } from './checkCoinsModel'

/** The ledger of the user's Mulbo. */
export const CheckCoinsController = Controllers.createClass({
  models: { checkCoinsModel },

  initialize() {
    this.loadView(CheckCoinsView)
  },
  onShow() {
    this.checkCoinsModel.fetch()
  },

  render() {
    return { entries: this.checkCoinsModel.get() }
  },
})
export type CheckCoinsController = InstanceType<typeof CheckCoinsController>
