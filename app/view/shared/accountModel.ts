import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { dataHttp } from '@/core/http/dataHttp'
import { TaskQueue } from '@/core/list/TaskQueue'
import { loginState } from '@/core/session/loginState'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { Client, Profile } from './client'

const nobody = rec({}) as Immutable<Partial<Client>>
const nowhere = rec({}) as Immutable<Partial<DeliveryAddress>>

/** The logged-in user's own record and where his parcels go. Both are empty until they have been fetched. */
export const accountModel = Models.createClass({
  /** As the service has it. */
  clientData: nobody,
  /** What is being saved. It shows already. */
  changes: [] as Partial<Profile>[],
  /** The last load of the record was refused or never answered. */
  hasFailed: false,
  address: nowhere,
  /** Loads and saves of the record go one after the other, so that no late answer brings an old value back. */
  requests: slot<TaskQueue>(),

  initialize() {
    this.requests = new TaskQueue()
  },

  getClientData() {
    return this.changes.reduce((client, change) => client.merge(change), this.clientData)
  },

  fetch() {
    // Somebody else may have logged in since: nothing of the former user may be shown, or saved again.
    if (this.clientData.get('clientId') !== loginState.getClientId()) {
      Object.assign(this, { clientData: nobody, address: nowhere })
    }
    return this.requests.run(async () => {
      const answer = await ask<{ client: Client }>('/account/getMyInfo')
      this.hasFailed = !answer
      if (answer) this.clientData = toImmutable(answer.client)
      this.change()
    })
  },

  /** Saves a change of the profile. When the service refuses it, the user reads why and the old value is back. */
  modPerson(change: Partial<Profile>) {
    this.changes = [...this.changes, change]
    this.change()
    return this.requests.run(async () => {
      const client = this.clientData.merge(change)
      const { image, name, sign, mail, gender, address } = client.toJS() as Partial<Profile>
      const isSaved = await tell('/account/modMyInfo', { image, name, sign, mail, gender, address })
      if (isSaved) this.clientData = client
      this.changes = this.changes.filter((other) => other !== change)
      this.change()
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
