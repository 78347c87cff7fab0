import { pictures } from '@/core/style/pictures'

/** An exchange in the mall. */
export interface PointShopOrder {
  pointShopOrderId: number
  pointShopItemId: number
  pointShopItemTitle: string
  pointShopItemImage: string
  /** The Mulbo paid. */
  point: number
  /** A key of `orderStates`, or one that the app doesn't know. */
  state: number
  /** Why it was refused, or how it was shipped. */
  remark?: string
  consignee: string
  phone: string
  address: string
  createTime: string
}

interface PointShopOrderState {
  icon: number
  /** What the page of the order says. */
  text(remark: string): string
  /** What the list of orders says. */
  label: string
  detail(remark: string): string
}

export const orderStates: Record<number, PointShopOrderState | undefined> = {
  1: {
    icon: pictures.orderReviewedIcon,
    text: () => '审核中，审核通过后将通知您',
    label: '审核中',
    detail: () => '审核通过后将通知您',
  },
  2: { icon: pictures.orderRefusedIcon, text: (reason) => reason, label: '审核不通过', detail: (reason) => reason },
  3: {
    icon: pictures.orderApprovedIcon,
    text: () => '审核成功，发货时间请看首页公告',
    label: '审核通过',
    detail: () => '发货时间请看首页公告',
  },
  4: {
    icon: pictures.orderShippedIcon,
    text: (parcel) => `已发货,快递信息：${parcel}`,
    label: '已发货',
    detail: (parcel) => `快递信息：${parcel}`,
  },
}
