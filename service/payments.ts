import { randomUUID } from 'node:crypto'
import type { FastifyInstance } from 'fastify'
import type { ApiCall } from './apiCall'
import type { Member } from './records'
import type { State } from './state'

interface Buyer {
  state: State
  member: Member
}

/**
 * Creates an order and returns its id. `onPaid` is called when WeChat or Alipay confirms the payment, even if the buyer
 * has logged out by then.
 */
function createOrder({ state, member }: ApiCall, onPaid: (buyer: Buyer) => void) {
  const orderId = randomUUID()
  state.paymentCallbacks.set(orderId, () => onPaid({ state, member }))
  return orderId
}

/** Returns the parameters with which the app opens WeChat Pay. */
export const createWechatOrder = (call: ApiCall, onPaid: (buyer: Buyer) => void) => ({
  appid: 'panquo',
  partnerid: '1900000109',
  prepayid: createOrder(call, onPaid),
  package: 'Sign=WXPay',
  noncestr: randomUUID(),
  timestamp: String(Math.floor(Date.now() / 1000)),
  paySign: 'simulated',
})

/** Returns the parameters with which the app opens Alipay. */
export const createAlipayOrder = (call: ApiCall, onPaid: (buyer: Buyer) => void) => ({
  orderString: `app_id=panquo&out_trade_no=${createOrder(call, onPaid)}`,
})

/**
 * Endpoint that the simulated WeChat and Alipay call after a payment. Further calls for the same order are ignored. In
 * production this confirmation often arrives late, which tests simulate by sending `{ path: '/payment/', delay: 3000 }`
 * to /control.
 */
export async function addPaymentRoutes(server: FastifyInstance, { state }: { state: State }) {
  server.post<{ Params: { orderId: string } }>('/payment/:orderId', async ({ params }) => {
    const onPaid = state.paymentCallbacks.get(params.orderId)
    state.paymentCallbacks.delete(params.orderId)
    onPaid?.()
    return { ok: true }
  })
}
