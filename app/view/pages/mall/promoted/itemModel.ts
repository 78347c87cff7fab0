import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import { type PromotedItem, withBannerImages } from './promotedItem'

/** The item that the screen's address names. */
export const itemModel = recordModel(async (screen) => {
  const item = await ask<PromotedItem>('/item/get', { contentId: screen.getSegment(1) })
  return item && withBannerImages(item)
})
export type itemModel = InstanceType<typeof itemModel>
