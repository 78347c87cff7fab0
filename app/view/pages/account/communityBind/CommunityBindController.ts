import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import { type SocialApp, socialApps } from '../binding/socialApps'
import { socialBind } from '../binding/socialBind'
import { tellBound } from '../binding/tellBound'
import { CommunityBindView } from './CommunityBindView'

/** Offers a new account the logins of other apps. It lies above the screen that the user registered for. */
export const CommunityBindController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(CommunityBindView)
  },
  onCreate() {
    this.bindAccountModel.fetchIsBind()
  },

  bind(app: SocialApp) {
    const state = this.bindAccountModel.getBindMessage()
    const isBound = app === 'qq' ? state?.isBindQq : state?.isBindWeixin
    if (isBound) return message(`你已绑定了${socialApps[app].name}账号`)
    return socialBind.start(app, () => tellBound(this, () => page.back(1)))
  },

  render: () => ({}),
})
export type CommunityBindController = InstanceType<typeof CommunityBindController>
