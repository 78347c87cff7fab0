import type { DeliveryAddress } from '@/components/ui/AddressForm'
import type { Immutable } from '@/core/util/immutable'

/** An item that users can get for Mulbo (the app's points), with the user's address and balance. */
export interface PointShopItem {
  item: {
    images?: { pointShopItemImageId: number; image: string }[]
    /** Price in Mulbo. */
    point: number
    /** Number of items in stock. */
    quantity: number
    title: string
    /** Link to the page with the item's details. */
    link: string
  }
  address: Partial<DeliveryAddress>
  /** The user's balance in Mulbo. */
  trueTotalPoint: number
}

export function getAddressIfComplete(goods: Immutable<PointShopItem>): DeliveryAddress | undefined {
  const { receiver, phone, address }: Partial<DeliveryAddress> = goods.get('address')?.toJS() ?? {}
  return receiver && phone && address ? { receiver, phone, address } : undefined
}
