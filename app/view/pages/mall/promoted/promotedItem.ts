/** A product that is sold in an external shop. */
export interface PromotedItem {
  contentId: number
  /** Pictures of the product. `image` is a copy of `url`, added after loading, because `Banner` reads that field. */
  image: { contentItemImageId: number; url: string; image?: string }[]
  coverTitle: string
  /** Title for sharing. If it's blank, `coverTitle` is used. */
  shareTitle?: string
  coverSummary: string
  coverImage: string
  /** Details of the product, as HTML. */
  description: string
  /** Link to the product in the external shop. */
  link: string
  /** Reduced price and regular price, in yuan. */
  payPrice: number
  originPrice: number
}

export const prepareImagesForBanner = <Item extends Pick<PromotedItem, 'image'>>(item: Item) => ({
  ...item,
  image: (item.image ?? []).map((picture) => ({ ...picture, image: picture.url })),
})
