import { ask } from '@/core/http/ask'
import { AlipayStatus, alipay } from '@/platform/alipay'
import { USER_CANCELLED } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'

/**
 * Pays an order in another app. Resolves to false when the user has gone back, to nothing when that app does not know
 * yet how it ends, and rejects when it fails.
 */
export type Payment = () => Promise<boolean | undefined>

/** An order as the service makes it for WeChat. */
export interface WechatPayRequest {
  appid: string
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  paySign: string
}

async function payByWechat(order: WechatPayRequest) {
  try {
    await wechat.pay({
      appId: order.appid,
      partnerId: order.partnerid,
      prepayId: order.prepayid,
      package: order.package,
      nonceStr: order.noncestr,
      timeStamp: order.timestamp,
      sign: order.paySign,
    })
    return true
  } catch (error) {
    if ((error as { code?: string }).code === USER_CANCELLED) return false
    throw error
  }
}

async function payByAlipay(orderString: string) {
  const { resultStatus, memo } = await alipay.pay({ orderString })
  const status = Number(resultStatus)
  if (status === AlipayStatus.FAILED) throw new Error(memo)
  return { [AlipayStatus.PAID]: true, [AlipayStatus.CANCELLED]: false }[status]
}

/** Orders at a path of the service, to be paid in another app: `order: payBridge.wechat('/course/wechatAppBuy', …)`. */
export const payBridge = {
  wechat: (path: string, params?: object) => async (): Promise<Payment | undefined> => {
    const order = await ask.onTap<WechatPayRequest | null>(path, params)
    return order ? () => payByWechat(order) : undefined
  },
  alipay: (path: string, params?: object) => async (): Promise<Payment | undefined> => {
    const order = await ask.onTap<{ orderString: string } | null>(path, params)
    return order ? () => payByAlipay(order.orderString) : undefined
  },
}
