import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { ask } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { message } from '@/core/util/message'
import { AlipayStatus, alipay } from '@/platform/alipay'
import { USER_CANCELLED } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'

/**
 * Pays an order. Resolves to "paid" when another app says so, to "known" when it is the service itself that does, to false
 * when nothing was paid, to nothing when nobody knows yet how it ends, and rejects when it fails. Another app doesn't open
 * for who has left the page of the purchase.
 */
export type Payment = (isOnTop: () => boolean) => Promise<'paid' | 'known' | false | undefined>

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

async function payByWechat(order: WechatPayRequest): ReturnType<Payment> {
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
    return 'paid'
  } catch (error) {
    if ((error as { code?: string }).code === USER_CANCELLED) return false
    throw error
  }
}

async function payByAlipay(orderString: string): ReturnType<Payment> {
  const { resultStatus, memo } = await alipay.pay({ orderString })
  const status = Number(resultStatus)
  if (status === AlipayStatus.FAILED) throw new Error(memo)
  return { [AlipayStatus.PAID]: 'paid' as const, [AlipayStatus.CANCELLED]: false as const }[status]
}

async function payByCoins(path: string, params?: object): ReturnType<Payment> {
  const { code, msg } = await http.post(path, params)
  if (code === 0) return 'known'
  message(msg)
  // Who has logged out meanwhile never reads whether it is paid.
  return isUnanswered({ code }) || code === ApiErrorCode.SENDER_GONE ? undefined : false
}

/** Orders at a path of the service, and how they are paid: `order: payBridge.wechat('/course/wechatAppBuy', …)`. */
export const payBridge = {
  wechat: (path: string, params?: object) => async (): Promise<Payment | undefined> => {
    const order = await ask.onTap<WechatPayRequest | null>(path, params)
    return order ? async (isOnTop) => isOnTop() && payByWechat(order) : undefined
  },
  alipay: (path: string, params?: object) => async (): Promise<Payment | undefined> => {
    const order = await ask.onTap<{ orderString: string } | null>(path, params)
    return order ? async (isOnTop) => isOnTop() && payByAlipay(order.orderString) : undefined
  },
  /** One request orders and pays. */
  coins: (path: string, params?: object) => async (): Promise<Payment> => () => payByCoins(path, params),
}
