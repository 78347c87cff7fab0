import { recordModel } from '@/core/http/recordModel'
import type { PointShopCategory } from './mallTypes'

interface PointShop {
  category: PointShopCategory[]
  /** What the user can spend now. */
  trueTotalPoint: number
}

/** What the mall offers. */
export const MallHomeModel = recordModel(async (_, get) => {
  const shop = await get<PointShop>('/index/pointShop')
  return shop && { ...shop, category: (shop.category ?? []).map((each) => ({ ...each, item: each.item ?? [] })) }
})
export type MallHomeModel = InstanceType<typeof MallHomeModel>
