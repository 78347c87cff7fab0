import { withLoadingPage } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { bindAccountModel } from '../binding/bindAccountModel'
import { type SocialApp, socialApps } from '../binding/socialApps'
import { authorizeAndConfirmBind } from '../communityBind/confirmBindPage'
import { AccountSettingView } from './AccountSettingView'

/**
 * The page with the account settings: phone number, password, QQ and WeChat logins, messages in WeChat, and deleting
 * the account.
 */
export const AccountSettingController = Controllers.createClass({
  models: { bindAccountModel, guideServiceModel },

  initialize() {
    this.loadView(withLoadingPage(AccountSettingView, ({ isKnown }) => isKnown, '账号设置'))
  },
  onShow() {
    this.guideServiceModel.check()
    this.bindAccountModel.fetch()
  },

  /**
   * Binds a QQ or WeChat login to the account. If another login of the same app is already bound, first asks whether to
   * replace it.
   */
  async changeLogin(app: SocialApp) {
    const login = await this.bindAccountModel.fetchBoundLogin(app)
    if (login === undefined) return
    const { name } = socialApps[app]
    const nickname = login?.get('name')
    if (!nickname) return authorizeAndConfirmBind(app)
    confirm(`你已绑定${name}号「${nickname}」,是否更改${name}号？`, () => authorizeAndConfirmBind(app))
  },

  render() {
    const { bindAccountModel } = this
    return {
      clientData: bindAccountModel.get(),
      isKnown: bindAccountModel.areBindingsLoaded(),
      loading: bindAccountModel.client.loading,
      isBind: this.guideServiceModel.isBind,
    }
  },
})
export type AccountSettingController = InstanceType<typeof AccountSettingController>
