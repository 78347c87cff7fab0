import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { AccountPhoneView } from './AccountPhoneView'

/** Which phone the account has, and the way to another one. */
export const AccountPhoneController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(whenLoaded(AccountPhoneView, ({ isKnown }) => isKnown, '更换手机号码'))
  },
  onShow() {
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
export type AccountPhoneController = InstanceType<typeof AccountPhoneController>
