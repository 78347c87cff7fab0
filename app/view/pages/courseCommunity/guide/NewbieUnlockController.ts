import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { NewbieUnlockView } from './NewbieUnlockView'
import { newbieUnlockModel } from './newbieUnlockModel'

/** What unlocking the guide brings and costs. */
export const NewbieUnlockController = Controllers.createClass({
  models: { newbieUnlockModel },
  passes: { newbieUnlockModel: ['unlock'] },

  initialize() {
    this.loadView(whenLoaded(NewbieUnlockView, ({ data }) => !data.isEmpty(), '解锁后可获得'))
  },
  /** What the user has bought meanwhile is taken off the price. */
  onShow() {
    this.newbieUnlockModel.fetch()
  },

  render() {
    const { sheet } = this.newbieUnlockModel
    return { data: sheet.get(), loading: sheet.loading }
  },
})
export type NewbieUnlockController = InstanceType<typeof NewbieUnlockController>
