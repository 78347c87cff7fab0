import { Controllers } from '@/core/framework/createClass'
import { NewbieUnlockView } from './NewbieUnlockView'
import { newbieUnlockModel } from './newbieUnlockModel'

/** What unlocking the guide brings and costs. */
export const NewbieUnlockController = Controllers.createClass({
  models: { newbieUnlockModel },

  initialize() {
    this.loadView(NewbieUnlockView)
  },
  onCreate() {
    return this.newbieUnlockModel.fetch()
  },
  /** Somebody may have logged in on a screen above this one, and everybody has a price of their own. */
  onResume() {
    this.newbieUnlockModel.fetch()
  },
  unlock() {
    return this.newbieUnlockModel.unlock()
  },

  render() {
    const { sheet, hasFailed } = this.newbieUnlockModel
    return { data: sheet, hasFailed }
  },
})
export type NewbieUnlockController = InstanceType<typeof NewbieUnlockController>
