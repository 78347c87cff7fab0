import type { PointShopOrder } from '@/view/pages/mall/order/orderTypes'
import { RequestError, type RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import { isNewMember, type Member } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import { spend } from '../../shared/wallet'
import { createMemberStateGetter } from '../../stateGetters'
import { getRequestedItem } from './goods'

const MINUTE_MS = 60_000

type Order = Omit<PointShopOrder, 'state' | 'remark'> & { placedAt: number }

const createSampleOrder = ({ name, phone }: Member): Order => ({
  pointShopOrderId: 16_901,
  pointShopItemId: 16_900,
  point: 0,
  pointShopItemTitle: '新人礼：硅胶刮刀',
  pointShopItemImage: getSceneUrl(['spatula', 'ribbon'], 7, 750, 750),
  phone,
  consignee: name,
  address: '上海市静安区南京西路 1 号',
  createTime: formatHoursAgo(24 * 7),
  placedAt: 0,
})

/** A member's orders, newest first. */
const getOrders = createMemberStateGetter((member) => (isNewMember(member) ? [] : [createSampleOrder(member)]))

/** Simulates how the mall processes an order: in review for a minute, then approved, and shipped after five minutes. */
function toOrderRow({ placedAt, ...order }: Order): PointShopOrder {
  const age = Date.now() - placedAt
  if (age < MINUTE_MS) return { ...order, state: 1 }
  return age < 5 * MINUTE_MS
    ? { ...order, state: 3 }
    : { ...order, state: 4, remark: `顺丰 SF${order.pointShopOrderId}` }
}

export const orderHandlers: RequestHandlers = {
  'POST /point/exchange': (call) => {
    const { member, state } = call
    const goods = getRequestedItem(call)
    if (!goods.quantity) throw new RequestError('来晚了，已经兑完了')
    if (!member.delivery) throw new RequestError('请填写收货地址')
    spend(call, 'point', goods.price, `兑换：${goods.title}`)
    goods.quantity--
    const { receiver, phone, address } = member.delivery
    const pointShopOrderId = state.nextId++
    getOrders(call).unshift({
      pointShopOrderId,
      phone,
      address,
      consignee: receiver,
      createTime: formatHoursAgo(0),
      placedAt: Date.now(),
      pointShopItemId: goods.id,
      pointShopItemTitle: goods.title,
      pointShopItemImage: goods.images[0],
      point: goods.price,
    })
    return pointShopOrderId
  },

  'GET /point/getOrders': (call) => call.paginate(getOrders(call), toOrderRow),

  'GET /point/getOrder': (call) => {
    const order = getOrders(call).find(({ pointShopOrderId }) => pointShopOrderId === call.number('pointShopOrderId'))
    if (!order) throw new RequestError('订单不存在')
    return toOrderRow(order)
  },
}
