import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Controllers } from '@/core/framework/createClass'
import { accountModel } from '@/view/shared/accountModel'
import type { Profile } from '@/view/shared/client'
import { ProfileView } from './ProfileView'

/** What the user tells about himself. Every change is saved at once. */
export const AccountProfileController = Controllers.createClass({
  models: { accountModel },

  initialize() {
    this.loadView(ProfileView)
  },

  onCreate() {
    this.accountModel.fetchAddress()
    return this.accountModel.fetch()
  },
  onResume() {
    this.onCreate()
  },

  /** Resolves to whether the service has taken the change. */
  modPerson(change: Partial<Profile>) {
    return this.accountModel.modPerson(change)
  },
  setAddress(address: DeliveryAddress) {
    return this.accountModel.setAddress(address)
  },

  render() {
    return {
      clientData: this.accountModel.getClientData(),
      hasFailed: this.accountModel.hasFailed,
      address: this.accountModel.getAddress(),
    }
  },
})
export type AccountProfileController = InstanceType<typeof AccountProfileController>
