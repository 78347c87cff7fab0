import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { PointShopOrder } from './orderTypes'

/** The order that the screen's address names. The record is empty before the first answer. */
export const MallOrderModel = Models.createClass({
  order: rec({}) as Immutable<Partial<PointShopOrder>>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const order = await ask<PointShopOrder>('/point/getOrder', { pointShopOrderId: this.getQueryArgv('contentId') })
    this.hasFailed = !order
    if (order) this.order = toImmutable(order)
    this.change()
  },

  get() {
    return this.order
  },
})
export type MallOrderModel = InstanceType<typeof MallOrderModel>
