import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { PointShopOrder } from './orderTypes'

/** The order that the screen's address names. */
export const MallOrderModel = recordModel(
  (screen) =>
    new LoadedRecord<PointShopOrder>(screen, '/point/getOrder', {
      pointShopOrderId: screen.getQueryArgv('contentId'),
    }),
)
export type MallOrderModel = InstanceType<typeof MallOrderModel>
