import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { http, isResponseMissing } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { message } from '@/core/util/message'
import { AlipayStatus, alipay } from '@/platform/alipay'
import { USER_CANCELLED_CODE } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'

/**
 * Pays an order. Resolves to "paid" if the payment app reports success, to "known" if the server has confirmed the
 * payment, to false if nothing was paid, and to undefined if the result is unknown. Rejects if the payment fails. If
 * `isOnTop` returns false, the user has left the page: then no payment app is opened.
 */
export type PayFunction = (isOnTop: () => boolean) => Promise<'paid' | 'known' | false | undefined>

/** Order data for WeChat Pay, as the server returns them. */
export interface WechatPayRequest {
  appid: string
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  paySign: string
}

async function payByWechat(order: WechatPayRequest): ReturnType<PayFunction> {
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
    if ((error as { code?: string }).code === USER_CANCELLED_CODE) return false
    throw error
  }
}

async function payByAlipay(orderString: string): ReturnType<PayFunction> {
  const { resultStatus, memo } = await alipay.pay({ orderString })
  const status = Number(resultStatus)
  if (status === AlipayStatus.FAILED) throw new Error(memo)
  return { [AlipayStatus.PAID]: 'paid' as const, [AlipayStatus.CANCELLED]: false as const }[status]
}

async function payByCoins(path: string, params?: object): ReturnType<PayFunction> {
  const { code, msg } = await http.post(path, params)
  if (code === 0) return 'known'
  message(msg)
  // The payment may have succeeded if there is no response, or if the user logged out before the response arrived.
  return isResponseMissing({ code }) || code === ApiErrorCode.SENDER_LOGGED_OUT ? undefined : false
}

/**
 * The ways to pay. Each takes the path of the endpoint that creates the order, and returns a function for the `order`
 * option of `buy`: `order: payBridge.wechat('/course/wechatAppBuy', …)`.
 */
export const payBridge = {
  wechat: (path: string, params?: object) => async (): Promise<PayFunction | undefined> => {
    const order = await fetchData.onTap<WechatPayRequest | null>(path, params)
    return order ? async (isOnTop) => isOnTop() && payByWechat(order) : undefined
  },
  alipay: (path: string, params?: object) => async (): Promise<PayFunction | undefined> => {
    const order = await fetchData.onTap<{ orderString: string } | null>(path, params)
    return order ? async (isOnTop) => isOnTop() && payByAlipay(order.orderString) : undefined
  },
  /** Pays with the app's own coins. A single request creates the order and pays it. */
  coins: (path: string, params?: object) => async (): Promise<PayFunction> => () => payByCoins(path, params),
}
