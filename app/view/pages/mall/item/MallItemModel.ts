import { getPageRows } from '@/components/content/contentItem'
import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable } from '@/core/util/immutable'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { saveDeliveryAddress } from '@/view/shared/saveDeliveryAddress'
import type { PointShopOrder } from '../order/orderTypes'
import { getAddressIfComplete, type PointShopItem } from './itemTypes'

const ORDER_PAGE_SIZE = 10

/**
 * Loads a page of the user's orders, newest first. `pageIndex` is the number of orders to skip. Resolves to undefined
 * after an error, which is shown to the user.
 */
async function fetchOrders(pageIndex: number, pageSize = ORDER_PAGE_SIZE) {
  const orders = await fetchData.onTap<PointShopOrder[] | { data?: PointShopOrder[] } | null>('/point/getOrders', {
    pageIndex,
    pageSize,
  })
  return orders === undefined ? undefined : getPageRows(orders)
}

/**
 * Looks for an order of the item that is newer than `previousOrderId`. Resolves to the id of this order, to null if
 * there is none, or to undefined if the orders can't be loaded.
 */
async function findNewerOrder(itemId: string, previousOrderId?: number) {
  for (let index = 0; ; index += ORDER_PAGE_SIZE) {
    const orders = await fetchOrders(index)
    if (!orders) return
    const previousIndex = orders.findIndex(({ pointShopOrderId }) => pointShopOrderId === previousOrderId)
    const newerOrders = previousIndex < 0 ? orders : orders.slice(0, previousIndex)
    const order = newerOrders.find(({ pointShopItemId }) => String(pointShopItemId) === itemId)
    if (order) return order.pointShopOrderId
    if (newerOrders.length < ORDER_PAGE_SIZE) return null
  }
}

function getExchangeObstacle(goods: Immutable<PointShopItem>) {
  if (!goods.get('item').get('quantity')) return '来晚了，已经兑完了'
  if (!getAddressIfComplete(goods)) return '请填写收货地址'
}

const getExchangeOffer = (goods: Immutable<PointShopItem>) => ({
  price: goods.get('item').get('point'),
  details: { 收货地址: Object.values(getAddressIfComplete(goods) ?? {}).join(' ') },
  obstacle: getExchangeObstacle(goods),
})

/** Loads the item whose id is in the page's URL, and lets the user exchange Mulbo (the app's points) for it. */
export const MallItemModel = Models.createClass({
  itemId: declareField<string>(),
  goods: declareField<LoadedRecord<PointShopItem>>(),
  payment: declareField<MulboPayment<PointShopItem>>(),

  initialize() {
    this.itemId = this.getQueryArgv('contentId') ?? ''
    this.goods = new LoadedRecord<PointShopItem>(this, (get) =>
      fetchWithSessionCheck(get, '/point/getItem', { pointShopItemId: this.itemId }),
    )
    this.payment = new MulboPayment(this, {
      name: `exchange ${this.itemId}`,
      foundIn: '兑换记录',
      record: this.goods,
      toOffer: getExchangeOffer,
    })
  },

  fetch() {
    return this.goods.fetch()
  },

  setAddress(address: DeliveryAddress) {
    return saveDeliveryAddress(this.goods, ['address'], address)
  },

  /**
   * Orders the item. `shownGoods` is the record with the price and address that the user has confirmed: if they have
   * changed since, the user is asked again. Resolves to the order's id, or to undefined if nothing was ordered. Errors
   * are shown to the user.
   */
  exchange(shownGoods: Immutable<PointShopItem>) {
    return this.payment.run(shownGoods, async (pay) => {
      const latest = await fetchOrders(0, 1)
      if (!latest) return
      const order = await pay<number, number | undefined>({
        content: latest[0]?.pointShopOrderId,
        send: () => http.post('/point/exchange', { pointShopItemId: this.itemId }),
        find: (_isNew, before) => findNewerOrder(this.itemId, before),
        // Called if an earlier request has created an order, but its response was lost, and the user has ordered other
        // items since. Return true to accept this order: otherwise, the item would be ordered twice.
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
