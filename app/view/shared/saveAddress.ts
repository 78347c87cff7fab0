import { setIn } from 'immutable'
import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { tell } from '@/core/http/ask'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { toImmutable } from '@/core/util/immutable'

/**
 * Saves where the user's parcels go, and shows it in the record, which has it at the path: `[]` for one that is an
 * address. Gives whether that is done. After a refusal the user has read why.
 */
export async function saveAddress<Fields extends object>(
  record: LoadedRecord<Fields>,
  path: string[],
  address: DeliveryAddress,
) {
  if (!(await tell('/account/addAddr', address))) return false
  record.setItem(setIn(record.get(), path, toImmutable(address)))
  record.change()
  return true
}
