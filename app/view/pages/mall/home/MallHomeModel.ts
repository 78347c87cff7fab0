import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import type { PointShopCategory } from './mallTypes'

interface PointShop {
  category: PointShopCategory[]
  /** The user's balance in Mulbo (the app's points). */
  trueTotalPoint: number
}

const addMissingLists = (shop: PointShop) => ({
  ...shop,
  category: (shop.category ?? []).map((each) => ({ ...each, item: each.item ?? [] })),
})

export const MallHomeModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, async (get) => {
      const shop = await fetchWithSessionCheck<PointShop>(get, '/index/pointShop')
      return shop && addMissingLists(shop)
    }),
)
export type MallHomeModel = InstanceType<typeof MallHomeModel>
