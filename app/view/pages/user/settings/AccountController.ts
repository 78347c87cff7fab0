import { deviceUtil } from '@/core/device/deviceUtil'
import { Controllers } from '@/core/framework/createClass'
import { umessage } from '@/core/push/umessage'
import { logout } from '@/core/session/logout'
import { message } from '@/core/util/message'
import { accountModel } from '../accountModel'
import { AccountMenuView } from './AccountMenuView'

/** The settings page, where the user can also log out. */
export const AccountController = Controllers.createClass({
  models: { accountMenuModel: accountModel },
  version: '',

  initialize() {
    this.loadView(AccountMenuView)
  },

  async onCreate() {
    this.version = await deviceUtil.getVersion()
    this.__update()
  },
  onShow() {
    this.accountMenuModel.fetch()
  },

  async accountLogout() {
    await umessage.unregisterClientToken()
    if (!(await logout())) {
      // The user is still logged in: turn push notifications on again.
      umessage.registerClientToken()
      return
    }
    message('退出成功')
  },

  render() {
    return { clientData: this.accountMenuModel.getClientData(), version: this.version }
  },
})
export type AccountController = InstanceType<typeof AccountController>
