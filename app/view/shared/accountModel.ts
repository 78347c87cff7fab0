import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { dataHttp } from '@/core/http/dataHttp'
import { TaskQueue } from '@/core/list/TaskQueue'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { Client, Profile } from './client'

/** The logged-in user's own record and where his parcels go. Both are empty until they have been fetched. */
export const accountModel = Models.createClass({
  clientData: rec({}) as Immutable<Partial<Client>>,
  /** The last load of the record was refused or never answered. */
  hasFailed: false,
  address: rec({}) as Immutable<Partial<DeliveryAddress>>,
  /** Loads and saves of the record go one after the other, so that no late answer brings an old value back. */
  requests: slot<TaskQueue>(),

  initialize() {
    this.requests = new TaskQueue()
  },

  getClientData() {
    return this.clientData
  },

  setClientData(client: Immutable<Partial<Client>>) {
    this.clientData = client
    this.change()
  },

  fetch() {
    return this.requests.run(async () => {
      const answer = await ask<{ client: Client }>('/account/getMyInfo')
      this.hasFailed = !answer
      this.setClientData(answer ? toImmutable(answer.client) : this.clientData)
    })
  },

  /** Saves a change of the profile. It shows at once; when the service refuses, the user reads why and it goes back. */
  modPerson(change: Partial<Profile>) {
    return this.requests.run(async () => {
      const former = this.clientData
      this.setClientData(former.merge(change))
      const { image, name, sign, mail, gender, address } = this.clientData.toJS() as Partial<Profile>
      const isSaved = await tell('/account/modMyInfo', { image, name, sign, mail, gender, address })
      if (!isSaved) this.setClientData(former)
      return isSaved
    })
  },

  getAddress() {
    return this.address
  },

  async fetchAddress() {
    const address = await ask<DeliveryAddress>('/account/getAddr')
    if (!address) return
    this.address = toImmutable(address)
    this.change()
  },

  /** Fails with the service's reason, which the address form shows. */
  async setAddress({ receiver, phone, address }: DeliveryAddress) {
    await dataHttp.post('/account/addAddr', { receiver, phone, address })
    this.address = this.address.merge({ receiver, phone, address })
    this.change()
  },
})
export type accountModel = InstanceType<typeof accountModel>
