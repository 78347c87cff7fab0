import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { dataHttp } from '@/core/http/dataHttp'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { SavedRecord } from '@/view/shared/SavedRecord'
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
  /** Fails with the service's reason, which the address form shows. */
  async setAddress({ receiver, phone, address }: DeliveryAddress) {
    await dataHttp.post('/account/addAddr', { receiver, phone, address })
    this.address.setItem(this.getAddress().merge({ receiver, phone, address }))
    this.change()
  },
})
export type accountModel = InstanceType<typeof accountModel>
