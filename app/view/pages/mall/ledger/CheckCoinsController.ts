import { Controllers } from '@/core/framework/createClass'
import { CheckCoinsView } from './CheckCoinsView'
import { checkCoinsModel } from './checkCoinsModel'

/** The ledger of the user's Mulbo. */
export const CheckCoinsController = Controllers.createClass({
  models: { checkCoinsModel },

  initialize() {
    this.loadView(CheckCoinsView)
  },
  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return this.checkCoinsModel.fetch()
  },
  fetchMore() {
    return this.checkCoinsModel.fetchMore()
  },

  render() {
    return { entries: this.checkCoinsModel.get() }
  },
})
export type CheckCoinsController = InstanceType<typeof CheckCoinsController>
