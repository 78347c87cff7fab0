import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import { type PromotedItem, withBannerImages } from './promotedItem'

/** The item that the screen's address names. */
export const itemModel = recordModel(
  (screen) =>
    new LoadedRecord(screen, '/item/get', { contentId: screen.getSegment(1) }, withBannerImages<PromotedItem>),
)
export type itemModel = InstanceType<typeof itemModel>
