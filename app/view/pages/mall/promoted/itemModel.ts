import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { type PromotedItem, prepareImagesForBanner } from './promotedItem'

export const itemModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, '/item/get', { contentId: screen.getSegment(1) }, prepareImagesForBanner<PromotedItem>),
)
export type itemModel = InstanceType<typeof itemModel>
