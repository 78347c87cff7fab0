import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { message } from '@/core/util/message'
import { MallItemModel } from './MallItemModel'
import { MallItemView } from './MallItemView'

/** Something to be had for Mulbo. */
export const MallItemController = Controllers.createClass({
  models: { model: MallItemModel },
  passes: { model: ['setAddress'] },

  initialize() {
    this.loadView(whenLoaded(MallItemView, ({ data }) => data.get('item'), 'Mulbo商城'))
  },
  onShow() {
    this.model.fetch()
  },

  /** Opens the order, or tells of it who has left meanwhile. Resolves to whether there is one. */
  async exchange() {
    const contentId = await this.model.exchange()
    if (!contentId) return false
    if (this.isOnTop()) await page.go(withQuery('/mall/order', { contentId, fromItem: true }))
    else message('兑换成功，可在兑换记录中查看')
    return true
  },

  render() {
    const { model } = this
    return { data: model.get(), loading: model.goods.loading, isExchanging: model.payment.isRunning }
  },
})
export type MallItemController = InstanceType<typeof MallItemController>
