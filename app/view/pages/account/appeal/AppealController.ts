import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { logout } from '@/core/session/logout'
import { AppealView } from './AppealView'
import { appealModel } from './appealModel'

/** The appeal page for blocked users. It opens whenever the server rejects a request because the user is blocked. */
export const AppealController = Controllers.createClass({
  models: { appealModel },
  passes: { appealModel: ['fetchAppealStatus', 'fetchCode', 'appeal'] },

  initialize() {
    this.loadView(AppealView)
  },
  onCreate() {
    this.appealModel.fetchTip()
  },

  /**
   * Logs out, so that the user can go on as a guest on the home page: only accounts are blocked. If the user wasn't
   * logged in yet, because the server has rejected the login itself, returns to the login page.
   */
  async logout() {
    if ((await logout()) && this.isOnTop()) await page.back(1)
  },

  render() {
    const { appeals, notice } = this.appealModel
    return { appeals, tipData: notice.get().get('content'), loading: notice.loading }
  },
})
export type AppealController = InstanceType<typeof AppealController>
