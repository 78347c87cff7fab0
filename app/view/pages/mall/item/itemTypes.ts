import type { DeliveryAddress } from '@/components/ui/AddressForm'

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
