import { pictures } from '@/core/style/pictures'

/** An order in the mall, where users exchange Mulbo (the app's points) for goods. */
export interface PointShopOrder {
  pointShopOrderId: number
  pointShopItemId: number
  pointShopItemTitle: string
  pointShopItemImage: string
  /** Price paid, in Mulbo. */
  point: number
  /** A key of `orderStateDisplays`. The server may also send states that the app doesn't know. */
  state: number
  /** Reason for the rejection, or tracking information of the parcel, depending on the state. */
  remark?: string
  consignee: string
  phone: string
  address: string
  createTime: string
}

interface PointShopOrderState {
  icon: number
  /** Returns the text on the order's page. The parameter is the order's `remark`. */
  text(remark: string): string
  /** Status in the list of orders. `detail` returns the longer text below it. */
  label: string
  detail(remark: string): string
}

export const orderStateDisplays: Record<number, PointShopOrderState | undefined> = {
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
