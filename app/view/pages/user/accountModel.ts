import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { everywhere } from '@/core/list/everywhere'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable } from '@/core/util/immutable'
import { SavedRecord } from '@/view/shared/SavedRecord'
import { saveAddress } from '@/view/shared/saveAddress'
import type { Client, Profile } from './client/clientTypes'

/** What rows about a user, a post or a course call its name, and its picture. The first may be the post's own. */
const NAMES = ['name', 'clientName', 'teacherName']
const PICTURES = ['image', 'clientImage', 'teacherImage']

/** A post has a picture of its own, and a teacher may have another name: those stay. */
function showEverywhere(former: Immutable<Client>, { name, image, sign }: Partial<Profile>) {
  const clientId = former.get('clientId')
  const replace = (members: string[], from?: string, to?: string) => {
    if (!to) return
    // A post without a picture has none in common with its author.
    for (const member of from ? members : members.slice(1))
      everywhere.update({ clientId, [member]: from }, { [member]: to })
  }
  replace(NAMES, former.get('name'), name)
  replace(PICTURES, former.get('image'), image)
  if (sign !== undefined) everywhere.update({ clientId }, { sign })
}

/** The logged-in user's own record and where his parcels go. */
export const accountModel = Models.createClass({
  client: slot<SavedRecord<Client>>(),
  address: slot<LoadedRecord<DeliveryAddress>>(),

  initialize() {
    this.client = new SavedRecord(
      new LoadedRecord(this, '/account/getMyInfo', {}, ({ client }: { client: Client }) => client),
      ({ image, name, sign, mail, gender, address }) =>
        tell('/account/modMyInfo', { image, name, sign, mail, gender, address } satisfies Profile),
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
  async modPerson(change: Partial<Profile>) {
    const former = this.getClientData()
    const isSaved = await this.client.save(change)
    if (isSaved) showEverywhere(former, change)
    return isSaved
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
