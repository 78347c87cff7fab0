import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { type PromotedItem, withBannerImages } from './promotedItem'

/** The item that the screen's address names. The record is empty before the first answer. */
export const itemModel = Models.createClass({
  item: rec({}) as Immutable<Partial<PromotedItem>>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const item = await ask<PromotedItem>('/item/get', { contentId: this.getSegment(1) })
    this.hasFailed = !item
    if (item) this.item = toImmutable(withBannerImages(item))
    this.change()
  },

  get() {
    return this.item
  },
})
export type itemModel = InstanceType<typeof itemModel>
