import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import type { SocialApp } from '../binding/socialApps'
import { socialLoginBinding } from '../binding/socialLoginBinding'
import { ConfirmBindView } from './ConfirmBindView'
import { takeCredential } from './confirmBindPage'

/**
 * The page that opens after the user has authorized a QQ or WeChat login. It asks whether to bind this login to the
 * account.
 */
export const ConfirmBindController = Controllers.createClass({
  models: { bindAccountModel },
  app: 'wx' as SocialApp,

  initialize() {
    this.loadView(ConfirmBindView)
    if (location.getQueryArgv('type', this.__url) === 'qq') this.app = 'qq'
  },
  async onCreate() {
    const credential = takeCredential()
    // There is no credential if a deep link has opened this page.
    const hasTicket = await (credential && this.bindAccountModel.fetchTicket(this.app, credential))
    if (!hasTicket) this.leave()
  },

  leave() {
    if (this.isOnTop()) page.back(1)
  },

  bindCommunity(token: string) {
    return socialLoginBinding.bind(token, () => {
      message('绑定成功')
      this.leave()
    })
  },

  render() {
    return { app: this.app, ticket: this.bindAccountModel.ticket, clientData: this.bindAccountModel.get() }
  },
})
export type ConfirmBindController = InstanceType<typeof ConfirmBindController>
