import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { AccountPhoneView } from './AccountPhoneView'

/** The page that shows the account's phone number, with a button to change it. */
export const AccountPhoneController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(withLoadingPage(AccountPhoneView, ({ isKnown }) => isKnown, '更换手机号码'))
  },
  onShow() {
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
export type AccountPhoneController = InstanceType<typeof AccountPhoneController>
