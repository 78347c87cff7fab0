import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { AccountPhoneView } from './AccountPhoneView'

/** Which phone the account has, and the way to another one. */
export const AccountPhoneController = Controllers.createClass({
  models: { bindAccountModel },

  initialize() {
    this.loadView(AccountPhoneView)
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
