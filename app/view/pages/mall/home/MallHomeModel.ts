import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import { askAsMember } from '@/view/shared/askAsMember'
import type { PointShopCategory } from './mallTypes'

interface PointShop {
  category: PointShopCategory[]
  /** What the user can spend now. */
  trueTotalPoint: number
}

const complete = (shop: PointShop) => ({
  ...shop,
  category: (shop.category ?? []).map((each) => ({ ...each, item: each.item ?? [] })),
})

/** What the mall offers. */
export const MallHomeModel = recordModel(
  (screen) =>
    new LoadedRecord(screen, async (get) => {
      const shop = await askAsMember<PointShop>(get, '/index/pointShop')
      return shop && complete(shop)
    }),
)
export type MallHomeModel = InstanceType<typeof MallHomeModel>
