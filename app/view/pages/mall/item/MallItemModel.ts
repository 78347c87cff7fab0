import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { sendOnce } from '@/core/page/sendOnce'
import type { Immutable } from '@/core/util/immutable'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { saveDeliveryAddress } from '@/view/shared/saveDeliveryAddress'
import { getAddressIfComplete, type PointShopItem } from './itemTypes'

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
    return this.payment.run(shownGoods, async () => {
      const order = { pointShopItemId: this.itemId }
      return (await sendOnce<number>('/point/exchange', order, '/mall/order/history'))?.data
    })
  },

  get() {
    return this.goods.get()
  },
})
export type MallItemModel = InstanceType<typeof MallItemModel>
