import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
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
export const MallHomeModel = recordModel((screen) => new LoadedRecord(screen, '/index/pointShop', {}, complete))
export type MallHomeModel = InstanceType<typeof MallHomeModel>
