import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { message } from '@/core/util/message'
import { ExchangeConfirm } from './ExchangeConfirm'
import { MallItemModel } from './MallItemModel'
import { MallItemView } from './MallItemView'

/** Page of an item that users can get for Mulbo (the app's points). */
export const MallItemController = Controllers.createClass({
  models: { model: MallItemModel },
  passes: { model: ['setAddress'] },

  initialize() {
    this.loadView(withLoadingPage(MallItemView, ({ data }) => data.get('item'), 'Mulbo商城'))
  },
  onShow() {
    this.model.fetch()
  },

  /**
   * Asks for confirmation and orders the item. Then opens the order, or only shows a message if the user has left the
   * page.
   */
  offerExchange() {
    const goods = this.model.get()
    const exchange = async () => {
      const contentId = await this.model.exchange(goods)
      page.hideView(dialogId)
      if (!contentId) return
      if (this.isOnTop()) page.go(withQuery('/mall/order', { contentId, fromItem: true }))
      else message('兑换成功，可在兑换记录中查看')
    }
    const dialogId = page.showView(<ExchangeConfirm goods={goods} exchange={exchange} />)
  },

  render() {
    const { model } = this
    return { data: model.get(), loading: model.goods.loading, isExchanging: model.payment.isRunning }
  },
})
export type MallItemController = InstanceType<typeof MallItemController>
