import { setIn } from 'immutable'
import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { sendToServer } from '@/core/http/requests'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { toImmutable } from '@/core/util/immutable'

/**
 * Saves the user's delivery address on the server, then updates it in `record`, at `path` (`[]` if the record itself is
 * the address). Resolves to true if the address was saved; otherwise the user has seen an error message.
 */
export async function saveDeliveryAddress<Fields extends object>(
  record: LoadedRecord<Fields>,
  path: string[],
  address: DeliveryAddress,
) {
  if (!(await sendToServer('/account/addAddr', address))) return false
  record.setItem(setIn(record.get(), path, toImmutable(address)))
  record.change()
  return true
}
