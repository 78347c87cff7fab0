import { getPageRows } from '@/components/content/contentItem'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { PointShopOrder } from './orderTypes'

export interface OrderRow extends PointShopOrder {
  key: number
  title: string
  image: string
}

/** An order as the server sends it. If `title` or `image` is set, it replaces the item's title or picture. */
type OrderResponse = PointShopOrder & { title?: string; image?: string }

const toOrderRow = (order: OrderResponse): OrderRow => ({
  ...order,
  key: order.pointShopOrderId,
  title: order.title || order.pointShopItemTitle,
  image: order.image || order.pointShopItemImage,
})

export const MallOrderHistoryModel = createListModel(
  (screen) =>
    new PageHelper(screen, '/point/getOrders', (page: OrderResponse[] | { data?: OrderResponse[] }) => ({
      data: getPageRows(page).map(toOrderRow),
    })),
)
