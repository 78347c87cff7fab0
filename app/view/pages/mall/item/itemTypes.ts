import type { DeliveryAddress } from '@/components/ui/AddressForm'
import type { Immutable } from '@/core/util/immutable'

/** Something that the mall gives for Mulbo, and what the user needs to get it. */
export interface PointShopItem {
  item: {
    images?: { pointShopItemImageId: number; image: string }[]
    /** The price in Mulbo. */
    point: number
    /** How many are left. */
    quantity: number
    title: string
    /** Leads to the details. */
    link: string
  }
  address: Partial<DeliveryAddress>
  /** What the user can spend now. */
  trueTotalPoint: number
}

/** Where the goods will go. Nothing while any part of that is missing. */
export function addressOf(goods: Immutable<PointShopItem>): DeliveryAddress | undefined {
  const { receiver, phone, address }: Partial<DeliveryAddress> = goods.get('address')?.toJS() ?? {}
  return receiver && phone && address ? { receiver, phone, address } : undefined
}
