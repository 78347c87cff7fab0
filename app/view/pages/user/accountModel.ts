import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { mountedLists } from '@/core/list/mountedLists'
import type { Immutable } from '@/core/util/immutable'
import { EditableRecord } from '@/view/shared/EditableRecord'
import { saveDeliveryAddress } from '@/view/shared/saveDeliveryAddress'
import type { Client, EditableProfile } from './client/clientTypes'

/**
 * Fields of list rows that contain the name or picture of a user. In some lists, `name` and `image` belong to the post
 * instead.
 */
const USER_NAME_FIELDS = ['name', 'clientName', 'teacherName']
const USER_PICTURE_FIELDS = ['image', 'clientImage', 'teacherImage']

/**
 * Updates the user's name, picture and signature in all loaded lists. A field is updated only if it contains the former
 * value: a post may have its own picture, and a teacher another name.
 */
function updateUserInAllLists(former: Immutable<Client>, { name, image, sign }: Partial<EditableProfile>) {
  const clientId = former.get('clientId')
  const replace = (members: string[], from?: string, to?: string) => {
    if (!to) return
    // If the user had no picture before, skip the field `image`. It may belong to a post: a post without a picture
    // would get the user's. The same goes for `name`.
    for (const member of from ? members : members.slice(1))
      mountedLists.updateRecord({ clientId, [member]: from }, { [member]: to })
  }
  replace(USER_NAME_FIELDS, former.get('name'), name)
  replace(USER_PICTURE_FIELDS, former.get('image'), image)
  if (sign !== undefined) mountedLists.updateRecord({ clientId }, { sign })
}

/** The logged-in user's profile and delivery address. */
export const accountModel = Models.createClass({
  client: declareField<EditableRecord<Client>>(),
  address: declareField<LoadedRecord<DeliveryAddress>>(),

  initialize() {
    this.client = new EditableRecord(
      new LoadedRecord(this, '/account/getMyInfo', {}, ({ client }: { client: Client }) => client),
      ({ image, name, sign, mail, gender, address }) =>
        sendToServer('/account/modMyInfo', { image, name, sign, mail, gender, address } satisfies EditableProfile),
    )
    this.address = new LoadedRecord<DeliveryAddress>(this, '/account/getAddr')
  },

  fetch() {
    return this.client.fetch()
  },
  getClientData() {
    return this.client.get()
  },
  /**
   * Shows a change of the profile immediately, and saves it. If the server rejects the change, shows an error message,
   * restores the former value and resolves to false.
   */
  async modPerson(change: Partial<EditableProfile>) {
    const former = this.getClientData()
    const isSaved = await this.client.save(change)
    if (isSaved) updateUserInAllLists(former, change)
    return isSaved
  },

  fetchAddress() {
    return this.address.fetch()
  },
  getAddress() {
    return this.address.get()
  },
  setAddress(address: DeliveryAddress) {
    return saveDeliveryAddress(this.address, [], address)
  },
})
export type accountModel = InstanceType<typeof accountModel>
