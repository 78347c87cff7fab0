import { listModel } from '@/core/list/listModel'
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
export const MallOrderHistoryModel = listModel(
  (screen) =>
    new PageHelper(screen, '/point/getOrders', ({ data }: { data: SentRow[] | null }) => ({
      data: (data ?? []).map(toRow),
    })),
)
