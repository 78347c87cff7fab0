import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { message } from '@/core/util/message'
import { ExchangeConfirm } from './ExchangeConfirm'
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

  /** Asks whether to pay. Then the order opens, or who has left meanwhile reads of it. */
  offerExchange() {
    const goods = this.model.get()
    const exchange = async () => {
      const contentId = await this.model.exchange(goods)
      page.hideView(question)
      if (!contentId) return
      if (this.isOnTop()) page.go(withQuery('/mall/order', { contentId, fromItem: true }))
      else message('兑换成功，可在兑换记录中查看')
    }
    const question = page.showView(<ExchangeConfirm goods={goods} exchange={exchange} />)
  },

  render() {
    const { model } = this
    return { data: model.get(), loading: model.goods.loading, isExchanging: model.payment.isRunning }
  },
})
export type MallItemController = InstanceType<typeof MallItemController>
