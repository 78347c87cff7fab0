import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { PointShopOrder } from './orderTypes'

export interface OrderRow extends PointShopOrder {
  key: number
  title: string
  image: string
}

/** Rows may have a title and a picture of their own, in place of those of the goods. */
type SentRow = PointShopOrder & { title?: string; image?: string }

const toRow = (order: SentRow): OrderRow => ({
  ...order,
  key: order.pointShopOrderId,
  title: order.title || order.pointShopItemTitle,
  image: order.image || order.pointShopItemImage,
})

/** All that the user has ever exchanged. */
export const MallOrderHistoryModel = Models.createClass({
  orders: slot<PageHelper<OrderRow>>(),

  initialize() {
    this.orders = new PageHelper('/point/getOrders', ({ data }: { data: SentRow[] }) => ({ data: data.map(toRow) }))
  },

  fetch() {
    return this.orders.fetch(() => this.change())
  },
  fetchMore() {
    return this.orders.fetchNext(() => this.change())
  },

  get() {
    return this.orders.get()
  },
})
export type MallOrderHistoryModel = InstanceType<typeof MallOrderHistoryModel>
