import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { dataHttp } from '@/core/http/dataHttp'
import { http, isUnanswered } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { MulboPayment } from '@/view/shared/MulboPayment'
import type { PointShopOrder } from '../order/orderTypes'
import type { PointShopItem } from './itemTypes'

/** Of each item whose exchange has no answer: the user's latest order of it before. */
const ordersBefore = new Map<string, number>()

onUserLeave(() => ordersBefore.clear())

/** The goods that the screen's address names. The record is empty before the first answer. */
export const MallItemModel = Models.createClass({
  itemId: slot<string>(),
  data: rec({}) as Immutable<Partial<PointShopItem>>,
  /** The last load was refused or never answered. */
  hasFailed: false,
  payment: slot<MulboPayment>(),

  initialize() {
    this.itemId = this.getQueryArgv('contentId') ?? ''
    this.payment = new MulboPayment(
      `exchange ${this.itemId}`,
      () => this.fetch(),
      () => this.change(),
    )
  },

  async fetch() {
    const data = await ask<PointShopItem>('/point/getItem', { pointShopItemId: this.itemId })
    this.hasFailed = !data
    if (data) this.data = toImmutable(data)
    this.change()
  },

  /** Fails with the service's reason, which the address form shows. */
  async setAddress({ receiver, phone, address }: DeliveryAddress) {
    await dataHttp.post('/account/addAddr', { receiver, phone, address })
    this.data = this.data.set('address', toImmutable({ receiver, phone, address }))
    this.change()
  },

  /** Gives the id of the order. After a failure the user has read why. */
  exchange() {
    return this.payment.run(() => this.placeOrder())
  },

  /** An earlier exchange without an answer may have gone through: then there is a new order, and no second one is made. */
  async placeOrder() {
    const latest = await this.fetchLatestOrder()
    if (latest === undefined) return
    const before = ordersBefore.get(this.itemId) ?? latest
    if (latest !== before) return this.settle(latest)

    ordersBefore.set(this.itemId, before)
    const answer = await http.post<number>('/point/exchange', { pointShopItemId: this.itemId })
    if (answer.code !== 0) message(answer.msg)
    if (!isUnanswered(answer)) return this.settle(answer.data)
    const next = await this.fetchLatestOrder()
    if (next !== undefined && next !== before) return this.settle(next)
  },

  settle(orderId?: number) {
    ordersBefore.delete(this.itemId)
    return orderId
  },

  /** The id of the user's latest order of this item, 0 without one. Nothing after a failure, of which the user has read. */
  async fetchLatestOrder() {
    const orders = await ask.onTap<{ data: PointShopOrder[] } | null>('/point/getOrders', {
      pageIndex: 0,
      pageSize: 10,
    })
    if (orders === undefined) return
    const order = orders?.data.find(({ pointShopItemId }) => String(pointShopItemId) === this.itemId)
    return order?.pointShopOrderId ?? 0
  },

  get() {
    return this.data
  },
})
export type MallItemModel = InstanceType<typeof MallItemModel>
