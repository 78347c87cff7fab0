import { recordModel } from '@/core/http/recordModel'
import type { PointShopOrder } from './orderTypes'

/** The order that the screen's address names. */
export const MallOrderModel = recordModel((screen, get) =>
  get<PointShopOrder>('/point/getOrder', { pointShopOrderId: screen.getQueryArgv('contentId') }),
)
export type MallOrderModel = InstanceType<typeof MallOrderModel>
