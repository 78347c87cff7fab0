import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import type { PointShopCategory } from './mallTypes'

interface PointShop {
  category: PointShopCategory[]
  /** What the user can spend now. */
  trueTotalPoint: number
}

/** What the mall offers. */
export const MallHomeModel = recordModel(async () => {
  const shop = await ask<PointShop>('/index/pointShop')
  return shop && { ...shop, category: (shop.category ?? []).map((each) => ({ ...each, item: each.item ?? [] })) }
})
export type MallHomeModel = InstanceType<typeof MallHomeModel>
