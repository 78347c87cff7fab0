import { recordModel } from '@/core/http/recordModel'
import { type PromotedItem, withBannerImages } from './promotedItem'

/** The item that the screen's address names. */
export const itemModel = recordModel(async (screen, get) => {
  const item = await get<PromotedItem>('/item/get', { contentId: screen.getSegment(1) })
  return item && withBannerImages(item)
})
export type itemModel = InstanceType<typeof itemModel>
