import { withLoadingPage } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { AccountBindingView } from './AccountBindingView'
import { bindAccountModel } from './bindAccountModel'
import { showBindSuccess } from './showBindSuccess'
import { type SocialApp, socialApps } from './socialApps'
import { socialLoginBinding } from './socialLoginBinding'

/** Page to bind and unbind QQ and WeChat logins. Only deep links open it. */
export const AccountBindingController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(withLoadingPage(AccountBindingView, ({ isKnown }) => isKnown, 'Panquo'))
  },
  onShow() {
    this.bindAccountModel.fetch()
  },

  /**
   * Binds the user's QQ or WeChat login, or unbinds it if it's already bound. The login that the account was created
   * with can't be unbound.
   */
  async toggle(app: SocialApp) {
    const login = await this.bindAccountModel.fetchBoundLogin(app)
    const ownType = this.bindAccountModel.get().get('type')
    if (login === undefined || ownType === socialApps[app].type) return
    if (login) confirm(`确认解绑${socialApps[app].name}账号？`, () => this.unbind(app))
    else this.bind(app)
  },

  bind(app: SocialApp) {
    return socialLoginBinding.authorizeAndBind(app, () => {
      this.bindAccountModel.fetch()
      return showBindSuccess(this, () => page.backToTop())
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
      isKnown: bindAccountModel.areBindingsLoaded(),
      loading: bindAccountModel.client.loading,
    }
  },
})
export type AccountBindingController = InstanceType<typeof AccountBindingController>
