import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { logout } from '@/core/session/logout'
import { AppealView } from './AppealView'
import { appealModel } from './appealModel'

/** All that a blocked user gets to see: whatever else the app asks for leads here. */
export const AppealController = Controllers.createClass({
  models: { appealModel },
  passes: { appealModel: ['fetchAppealStatus', 'fetchCode', 'appeal'] },

  initialize() {
    this.loadView(AppealView)
  },
  onCreate() {
    this.appealModel.fetchTip()
  },

  /** Guests are not blocked. */
  async logout() {
    if ((await logout()) && this.isOnTop()) await page.back(1)
  },

  render() {
    const { appeals, notice } = this.appealModel
    return { appeals, tipData: notice.get().get('content'), loading: notice.loading }
  },
})
export type AppealController = InstanceType<typeof AppealController>
