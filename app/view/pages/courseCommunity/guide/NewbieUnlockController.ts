import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { NewbieUnlockView } from './NewbieUnlockView'
import { newbieUnlockModel } from './newbieUnlockModel'

/** The page that shows what users get if they unlock the beginners' guide, and the price. */
export const NewbieUnlockController = Controllers.createClass({
  models: { newbieUnlockModel },
  passes: { newbieUnlockModel: ['unlock'] },

  initialize() {
    this.loadView(withLoadingPage(NewbieUnlockView, ({ data }) => !data.isEmpty(), '解锁后可获得'))
  },
  /**
   * Reloads the price each time the page is shown: it drops if the user has bought one of the guide's courses in the
   * meantime.
   */
  onShow() {
    this.newbieUnlockModel.fetch()
  },

  render() {
    const { prices } = this.newbieUnlockModel
    return { data: prices.get(), loading: prices.loading }
  },
})
export type NewbieUnlockController = InstanceType<typeof NewbieUnlockController>
