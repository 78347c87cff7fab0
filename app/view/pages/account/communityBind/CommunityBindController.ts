import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import { showBindSuccess } from '../binding/showBindSuccess'
import { type SocialApp, socialApps } from '../binding/socialApps'
import { socialLoginBinding } from '../binding/socialLoginBinding'
import { BindSocialLoginsView } from './BindSocialLoginsView'

/**
 * The page that suggests binding WeChat and QQ to a new account. When it closes, the user is back on the screen for
 * which they had to register.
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
