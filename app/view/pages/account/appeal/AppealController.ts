import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { logout } from '@/core/session/logout'
import { AppealView } from './AppealView'
import { type AppealForm, appealModel } from './appealModel'

/** All that a blocked user gets to see: whatever else the app asks for leads here. */
export const AppealController = Controllers.createClass({
  models: { appealModel },

  initialize() {
    this.loadView(AppealView)
  },
  onCreate() {
    return this.appealModel.fetchTip()
  },

  fetchAppealStatus(form: AppealForm) {
    return this.appealModel.fetchAppealStatus(form)
  },
  fetchCode(phone: string) {
    return this.appealModel.fetchCode(phone)
  },
  appeal(form: AppealForm) {
    return this.appealModel.appeal(form)
  },
  /** Guests are not blocked. */
  async logout() {
    if ((await logout()) && this.isOnTop()) await page.back(1)
  },

  render() {
    const { appeals, tipData, hasFailed } = this.appealModel
    return { appeals, tipData, hasFailed }
  },
})
export type AppealController = InstanceType<typeof AppealController>
