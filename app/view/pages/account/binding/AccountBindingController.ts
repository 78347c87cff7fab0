import { whenLoaded } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { AccountBindingView } from './AccountBindingView'
import { bindAccountModel } from './bindAccountModel'
import { type SocialApp, socialApps } from './socialApps'
import { socialBind } from './socialBind'
import { tellBound } from './tellBound'

/** Binds and unbinds QQ and WeChat. Only links from outside lead here. */
export const AccountBindingController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(whenLoaded(AccountBindingView, ({ isKnown }) => isKnown, 'Panquo'))
  },
  onShow() {
    this.bindAccountModel.fetch()
  },

  /** The login through which the account was opened stays. */
  async toggle(app: SocialApp) {
    const login = await this.bindAccountModel.findLogin(app)
    const ownType = Number(this.bindAccountModel.get().get('type'))
    if (login === undefined || ownType === socialApps[app].type) return
    if (login) confirm(`确认解绑${socialApps[app].name}账号？`, () => this.unbind(app))
    else this.bind(app)
  },

  bind(app: SocialApp) {
    return socialBind.start(app, () => {
      this.bindAccountModel.fetch()
      return tellBound(this, () => page.backToTop())
    })
  },
  async unbind(app: SocialApp) {
    if (!(await withLoading(this.bindAccountModel.unbindCommunity(socialApps[app].type)))) return
    message('解绑成功')
    this.bindAccountModel.fetch()
  },

  render() {
    const { bindAccountModel } = this
    return {
      clientData: bindAccountModel.get(),
      isKnown: bindAccountModel.isKnown(),
      loading: bindAccountModel.client.loading,
    }
  },
})
export type AccountBindingController = InstanceType<typeof AccountBindingController>
