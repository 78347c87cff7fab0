import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import { showBindSuccess } from '../binding/showBindSuccess'
import { type SocialApp, socialApps } from '../binding/socialApps'
import { socialLoginBinding } from '../binding/socialLoginBinding'
import { BindSocialLoginsView } from './BindSocialLoginsView'

/**
 * Suggests binding WeChat and QQ after the registration. Below this page is the screen that the user wanted to reach
 * when they registered: it is visible again when this page closes.
 */
export const CommunityBindController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(BindSocialLoginsView)
  },
  onCreate() {
    this.bindAccountModel.fetchIsBind()
  },

  bind(app: SocialApp) {
    const state = this.bindAccountModel.getBindMessage()
    const isBound = app === 'qq' ? state?.isBindQq : state?.isBindWeixin
    if (isBound) return message(`你已绑定了${socialApps[app].name}账号`)
    return socialLoginBinding.authorizeAndBind(app, () => showBindSuccess(this, () => page.back(1)))
  },

  render: () => ({}),
})
export type CommunityBindController = InstanceType<typeof CommunityBindController>
