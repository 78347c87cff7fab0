/** A product that is sold in an online shop outside the app, as the server sends it. */
export interface GoodsRow {
  taobaoItemId: number
  clickUrl: string
  pictUrl: string
  title: string
  /** Number of units sold. */
  volume: number
  /** Current price in yuan. */
  zkFinalPrice: number
  /** Price in yuan before the discount. May be missing if there is none. */
  reservePrice?: number
}

export interface GoodsItem {
  key: number
  taobaoItemId: number
  link: string
  coverImage: string
  title: string
  volume: number
  price: string
  originPrice: string
}
