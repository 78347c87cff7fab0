import { whenLoaded } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { bindAccountModel } from '../binding/bindAccountModel'
import { type SocialApp, socialApps } from '../binding/socialApps'
import { openBindTo } from '../communityBind/credential'
import { AccountSettingView } from './AccountSettingView'

/** What belongs to the account: its phone, its password, the logins of other apps. */
export const AccountSettingController = Controllers.createClass({
  models: { bindAccountModel, guideServiceModel },

  initialize() {
    this.loadView(whenLoaded(AccountSettingView, ({ isKnown }) => isKnown, '账号设置'))
  },
  onShow() {
    this.guideServiceModel.check()
    this.bindAccountModel.fetch()
  },

  /** Binds another login of the app in place of the present one. */
  async changeLogin(app: SocialApp) {
    const login = await this.bindAccountModel.findLogin(app)
    if (login === undefined) return
    const { name } = socialApps[app]
    const nickname = login?.get('name')
    if (!nickname) return openBindTo(app)
    confirm(`你已绑定${name}号「${nickname}」,是否更改${name}号？`, () => openBindTo(app))
  },

  render() {
    const { bindAccountModel } = this
    return {
      clientData: bindAccountModel.get(),
      isKnown: bindAccountModel.isKnown(),
      loading: bindAccountModel.client.loading,
      isBind: this.guideServiceModel.isBind,
    }
  },
})
export type AccountSettingController = InstanceType<typeof AccountSettingController>
