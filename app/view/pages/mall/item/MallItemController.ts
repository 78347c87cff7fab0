import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { MallItemModel } from './MallItemModel'
import { MallItemView } from './MallItemView'

/** Something to be had for Mulbo. */
export const MallItemController = Controllers.createClass({
  models: { model: MallItemModel },

  initialize() {
    this.loadView(MallItemView)
  },
  onCreate() {
    return this.model.fetch()
  },
  onResume() {
    this.model.fetch()
  },

  setAddress(address: DeliveryAddress) {
    return this.model.setAddress(address)
  },

  /** Opens the order. Resolves to whether there is one. */
  async exchange() {
    const contentId = await this.model.exchange()
    if (contentId && this.isOnTop()) await page.go(withQuery('/mall/order', { contentId, fromItem: true }))
    return Boolean(contentId)
  },

  render() {
    const { model } = this
    return { data: model.get(), hasFailed: model.hasFailed, isExchanging: model.isExchanging }
  },
})
export type MallItemController = InstanceType<typeof MallItemController>
