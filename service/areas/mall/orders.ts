import type { PointShopOrder } from '@/view/pages/mall/order/orderTypes'
import { type Answers, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { scene } from '../../pictures/addresses'
import { isNewcomer, type Member } from '../../records'
import { hoursAgo } from '../../shared/time'
import { spend } from '../../shared/wallet'
import { goodsAt } from './goods'

const MINUTE = 60_000

type Order = Omit<PointShopOrder, 'state' | 'remark'> & { placedAt: number }

const present = ({ name, phone }: Member): Order => ({
  pointShopOrderId: 16_901,
  pointShopItemId: 16_900,
  point: 0,
  pointShopItemTitle: '新人礼：硅胶刮刀',
  pointShopItemImage: scene(['bowl-with-spoon', 'ribbon'], 7, 750, 750),
  phone,
  consignee: name,
  address: '上海市静安区南京西路 1 号',
  createTime: hoursAgo(24 * 7),
  placedAt: 0,
})

/** The latest first. */
const ordersOf = memberState((member) => (isNewcomer(member) ? [] : [present(member)]))

/** Within minutes an order is reviewed and on its way. */
function toRow({ placedAt, ...order }: Order): PointShopOrder {
  const age = Date.now() - placedAt
  if (age < MINUTE) return { ...order, state: 1 }
  return age < 5 * MINUTE ? { ...order, state: 3 } : { ...order, state: 4, remark: `顺丰 SF${order.pointShopOrderId}` }
}

export const orderAnswers: Answers = {
  'POST /point/exchange': (call) => {
    const { member, state } = call
    const goods = goodsAt(call)
    if (!goods.quantity) throw new Refusal('来晚了，已经兑完了')
    if (!member.delivery) throw new Refusal('请填写收货地址')
    spend(call, 'point', goods.price, `兑换：${goods.title}`)
    goods.quantity--
    const { receiver, phone, address } = member.delivery
    const pointShopOrderId = state.nextId++
    ordersOf(call).unshift({
      pointShopOrderId,
      phone,
      address,
      consignee: receiver,
      createTime: hoursAgo(0),
      placedAt: Date.now(),
      pointShopItemId: goods.id,
      pointShopItemTitle: goods.title,
      pointShopItemImage: goods.images[0],
      point: goods.price,
    })
    return pointShopOrderId
  },

  'GET /point/getOrders': (call) => call.page(ordersOf(call), toRow),

  'GET /point/getOrder': (call) => {
    const order = ordersOf(call).find(({ pointShopOrderId }) => pointShopOrderId === call.number('pointShopOrderId'))
    if (!order) throw new Refusal('订单不存在')
    return toRow(order)
  },
}
