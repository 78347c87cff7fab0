import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable } from '@/core/util/immutable'
import { askAsMember } from '@/view/shared/askAsMember'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { saveAddress } from '@/view/shared/saveAddress'
import type { PointShopOrder } from '../order/orderTypes'
import { addressOf, type PointShopItem } from './itemTypes'

const PAGE = 10

/** A page of the user's orders, the latest first. Nothing after a failure, of which the user has read. */
async function fetchOrders(pageIndex: number, pageSize = PAGE) {
  const orders = await ask.onTap<{ data?: PointShopOrder[] } | null>('/point/getOrders', { pageIndex, pageSize })
  return orders === undefined ? undefined : (orders?.data ?? [])
}

/** Gives the id of an order of the item that is later than the order `before`, and null when there is none. */
async function findOrder(itemId: string, before?: number) {
  for (let index = 0; ; index += PAGE) {
    const orders = await fetchOrders(index)
    if (!orders) return
    const known = orders.findIndex(({ pointShopOrderId }) => pointShopOrderId === before)
    const later = known < 0 ? orders : orders.slice(0, known)
    const order = later.find(({ pointShopItemId }) => String(pointShopItemId) === itemId)
    if (order) return order.pointShopOrderId
    if (later.length < PAGE) return null
  }
}

function getObstacle(goods: Immutable<PointShopItem>) {
  if (!goods.get('item').get('quantity')) return '来晚了，已经兑完了'
  if (!addressOf(goods)) return '请填写收货地址'
}

const toOffer = (goods: Immutable<PointShopItem>) => ({
  price: goods.get('item').get('point'),
  details: { 收货地址: Object.values(addressOf(goods) ?? {}).join(' ') },
  obstacle: getObstacle(goods),
})

/** The goods that the screen's address names. */
export const MallItemModel = Models.createClass({
  itemId: slot<string>(),
  goods: slot<LoadedRecord<PointShopItem>>(),
  payment: slot<MulboPayment<PointShopItem>>(),

  initialize() {
    this.itemId = this.getQueryArgv('contentId') ?? ''
    this.goods = new LoadedRecord<PointShopItem>(this, (get) =>
      askAsMember(get, '/point/getItem', { pointShopItemId: this.itemId }),
    )
    this.payment = new MulboPayment(this, {
      name: `exchange ${this.itemId}`,
      foundIn: '兑换记录',
      record: this.goods,
      toOffer,
    })
  },

  fetch() {
    return this.goods.fetch()
  },

  setAddress(address: DeliveryAddress) {
    return saveAddress(this.goods, ['address'], address)
  },

  /** Gives the id of the order. `read` is what the question was drawn from. After a failure the user has read why. */
  exchange(read: Immutable<PointShopItem>) {
    return this.payment.run(read, async (pay) => {
      const latest = await fetchOrders(0, 1)
      if (!latest) return
      const order = await pay<number, number | undefined>({
        words: latest[0]?.pointShopOrderId,
        send: () => http.post('/point/exchange', { pointShopItemId: this.itemId }),
        find: (_isNew, before) => findOrder(this.itemId, before),
        // An order that stands is what the user wants, whatever else was ordered since.
        revise: async () => true,
      })
      return order?.data
    })
  },

  get() {
    return this.goods.get()
  },
})
export type MallItemModel = InstanceType<typeof MallItemModel>
