import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { PointShopOrder } from './orderTypes'

/** Loads the order whose id is in the page's URL. */
export const MallOrderModel = createRecordModel(
  (screen) =>
    new LoadedRecord<PointShopOrder>(screen, '/point/getOrder', {
      pointShopOrderId: screen.getQueryArgv('contentId'),
    }),
)
export type MallOrderModel = InstanceType<typeof MallOrderModel>
