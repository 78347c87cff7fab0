import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { SavedRecord } from '@/view/shared/SavedRecord'
import { saveAddress } from '@/view/shared/saveAddress'
import type { Client, Profile } from './client/clientTypes'

/** The logged-in user's own record and where his parcels go. */
export const accountModel = Models.createClass({
  client: slot<SavedRecord<Client>>(),
  address: slot<LoadedRecord<DeliveryAddress>>(),

  initialize() {
    this.client = new SavedRecord(
      new LoadedRecord(this, '/account/getMyInfo', {}, ({ client }: { client: Client }) => client),
      ({ image, name, sign, mail, gender, address }) =>
        tell('/account/modMyInfo', { image, name, sign, mail, gender, address }),
    )
    this.address = new LoadedRecord<DeliveryAddress>(this, '/account/getAddr')
  },

  fetch() {
    return this.client.fetch()
  },
  getClientData() {
    return this.client.get()
  },
  /** Saves a change of the profile. When the service refuses it, the user reads why and the old value is back. */
  modPerson(change: Partial<Profile>) {
    return this.client.save(change)
  },

  fetchAddress() {
    return this.address.fetch()
  },
  getAddress() {
    return this.address.get()
  },
  setAddress(address: DeliveryAddress) {
    return saveAddress(this.address, [], address)
  },
})
export type accountModel = InstanceType<typeof accountModel>
