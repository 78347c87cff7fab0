import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import type { SocialApp } from '../binding/socialApps'
import { socialBind } from '../binding/socialBind'
import { BindToView } from './BindToView'
import { takeCredential } from './credential'

/** Asks whether to bind the login that the user has just proven. */
export const BindToController = Controllers.createClass({
  models: { bindAccountModel },
  app: 'wx' as SocialApp,

  initialize() {
    this.loadView(BindToView)
    if (location.getQueryArgv('type', this.__url) === 'qq') this.app = 'qq'
  },
  async onCreate() {
    const credential = takeCredential()
    // Only a link from outside leads here without one.
    const hasTicket = await (credential && this.bindAccountModel.fetchTicket(this.app, credential))
    if (!hasTicket) this.leave()
  },

  leave() {
    if (this.isOnTop()) page.back(1)
  },

  bindCommunity(token: string) {
    return socialBind.bind(token, () => {
      message('绑定成功')
      this.leave()
    })
  },

  render() {
    return { app: this.app, ticket: this.bindAccountModel.ticket, clientData: this.bindAccountModel.get() }
  },
})
export type BindToController = InstanceType<typeof BindToController>
