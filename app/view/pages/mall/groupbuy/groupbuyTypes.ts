import type { PromotedItem } from '../promoted/promotedItem'

/** Members who buy something together, which makes it cheaper. */
export interface GroupBuy {
  contentId: number
  /** 1 an item that everybody buys alone. */
  groupBuyType: number
  item: Pick<PromotedItem, 'image' | 'payPrice' | 'originPrice' | 'link'>
  coverTitle: string
  shareTitle?: string
  coverSummary: string
  image: string
  /** HTML. */
  description: string
  /** Both as "yyyy-MM-dd hh:mm:ss". */
  beginTime: string
  endTime: string
  /** How many have joined, and how many it takes. */
  groupNum: number
  amount: number
  /** What joining costs, in Mulbo. */
  point: number
  isJoin: boolean
  /** Enough have joined. */
  isSuccess: boolean
  couponLink: string
  /** In yuan. */
  couponPrice: number
  qqLink?: string
  /** Whether the user has seen the guides. One without an answer is not shown. */
  isJoinRemind?: boolean
  isQqRemind?: boolean
  isBuyRemind?: boolean
}

export const PLAIN_ITEM = 1

/** Somebody who has joined. */
export interface GroupBuyClient {
  clientId: number
  name: string
  image: string
  createTime: string
}
