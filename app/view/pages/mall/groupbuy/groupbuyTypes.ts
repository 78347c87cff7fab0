import type { PromotedItem } from '../promoted/promotedItem'

/** An offer with a lower price for members who buy the item as a group. */
export interface GroupBuy {
  contentId: number
  /** 1 if the item is bought individually, without a group. */
  groupBuyType: number
  item: Pick<PromotedItem, 'image' | 'payPrice' | 'originPrice' | 'link'>
  coverTitle: string
  shareTitle?: string
  coverSummary: string
  image: string
  /** Details of the offer, as HTML. */
  description: string
  /** Start and end of the offer, as "yyyy-MM-dd hh:mm:ss". */
  beginTime: string
  endTime: string
  /** `groupNum` members have joined so far, `amount` members are required. */
  groupNum: number
  amount: number
  /** Price of joining, in Mulbo (the app's points). */
  point: number
  isJoin: boolean
  /** Whether enough members have joined. */
  isSuccess: boolean
  couponLink: string
  /** Value of the coupon, in yuan. */
  couponPrice: number
  qqLink?: string
  /**
   * Whether the user has seen each of the three guides (full-screen pictures that explain how to join, the group chat
   * and the purchase). A guide only opens by itself if its field is `false`, not if the field is missing.
   */
  isJoinRemind?: boolean
  isQqRemind?: boolean
  isBuyRemind?: boolean
}

export const INDIVIDUAL_PURCHASE_TYPE = 1

export interface GroupBuyClient {
  clientId: number
  name: string
  image: string
  createTime: string
}
