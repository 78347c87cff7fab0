/** A thing in a shop outside, as the service sends it. */
export interface GoodsRow {
  taobaoItemId: number
  clickUrl: string
  pictUrl: string
  title: string
  /** How many were sold. */
  volume: number
  /** What it costs now. */
  zkFinalPrice: string
  /** What it cost before. */
  reservePrice: string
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
