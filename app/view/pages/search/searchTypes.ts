/** What the user has searched for of late, and what everybody searches for. */
export interface KeywordHistory {
  lastestSearch: { lastestSearchId: number; keyword: string }[]
  popularSearch: { popularSearchId: number; keyword: string }[]
}

export interface KeywordItem {
  key: number
  keyword: string
}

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
