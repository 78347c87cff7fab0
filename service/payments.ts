import { randomUUID } from 'node:crypto'
import type { FastifyInstance } from 'fastify'
import type { Call } from './call'
import type { Member } from './records'
import type { State } from './state'

interface Buyer {
  state: State
  member: Member
}

/** An order alone buys nothing: `give` runs once the payment app tells that it is paid, even if the buyer has left. */
function order({ state, member }: Call, give: (buyer: Buyer) => void) {
  const orderId = randomUUID()
  state.orders.set(orderId, () => give({ state, member }))
  return orderId
}

/** An order as WeChat takes it. */
export const wechatOrder = (call: Call, give: (buyer: Buyer) => void) => ({
  appid: 'panquo',
  partnerid: '1900000109',
  prepayid: order(call, give),
  package: 'Sign=WXPay',
  noncestr: randomUUID(),
  timestamp: String(Math.floor(Date.now() / 1000)),
  paySign: 'simulated',
})

/** An order as Alipay takes it. */
export const alipayOrder = (call: Call, give: (buyer: Buyer) => void) => ({
  orderString: `app_id=panquo&out_trade_no=${order(call, give)}`,
})

/**
 * The simulated payment apps tell here what has been paid, and a second notice changes nothing. In life it often comes
 * late, so tests delay it: `{ path: '/payment/', delay: 3000 }`.
 */
export async function payments(server: FastifyInstance, { state }: { state: State }) {
  server.post<{ Params: { orderId: string } }>('/payment/:orderId', async ({ params }) => {
    const give = state.orders.get(params.orderId)
    state.orders.delete(params.orderId)
    give?.()
    return { ok: true }
  })
}
