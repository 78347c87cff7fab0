import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { PointShopOrder } from './orderTypes'

export const MallOrderModel = createRecordModel(
  (screen) =>
    new LoadedRecord<PointShopOrder>(screen, '/point/getOrder', {
      pointShopOrderId: screen.getQueryArgv('contentId'),
    }),
)
export type MallOrderModel = InstanceType<typeof MallOrderModel>
