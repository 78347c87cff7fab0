/** Something that is sold in another shop. */
export interface PromotedItem {
  contentId: number
  /** `image` is the address again, where banners look for it. */
  image: { contentItemImageId: number; url: string; image?: string }[]
  coverTitle: string
  /** What a share is called; the `coverTitle` when it is blank. */
  shareTitle?: string
  coverSummary: string
  coverImage: string
  /** HTML. */
  description: string
  /** Leads to the shop. */
  link: string
  /** In yuan, as are all prices here. */
  payPrice: number
  originPrice: number
}

export const withBannerImages = <Item extends Pick<PromotedItem, 'image'>>(item: Item) => ({
  ...item,
  image: (item.image ?? []).map((picture) => ({ ...picture, image: picture.url })),
})
