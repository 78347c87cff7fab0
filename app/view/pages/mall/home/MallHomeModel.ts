import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { PointShopCategory } from './mallTypes'

interface PointShop {
  category: PointShopCategory[] | null
  /** What the user can spend now. */
  trueTotalPoint: number
}

/** What the mall offers. There is nothing before the first answer. */
export const MallHomeModel = Models.createClass({
  categories: slot<Immutable<PointShopCategory[]> | undefined>(),
  point: slot<number | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const shop = await ask<PointShop>('/index/pointShop')
    this.hasFailed = !shop
    if (shop) {
      this.categories = toImmutable((shop.category ?? []).map(({ item, ...rest }) => ({ ...rest, item: item ?? [] })))
      this.point = shop.trueTotalPoint
    }
    this.change()
  },

  get() {
    return this.categories
  },
  getPoint() {
    return this.point
  },
})
export type MallHomeModel = InstanceType<typeof MallHomeModel>
