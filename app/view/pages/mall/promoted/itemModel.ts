import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { addBannerImages, type PromotedItem } from './promotedItem'

/** Loads the product whose id is in the page's URL. */
export const itemModel = createRecordModel(
  (screen) => new LoadedRecord(screen, '/item/get', { contentId: screen.getSegment(1) }, addBannerImages<PromotedItem>),
)
export type itemModel = InstanceType<typeof itemModel>
