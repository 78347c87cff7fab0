import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { MallOrderModel } from './MallOrderModel'
import { MallOrderView } from './MallOrderView'

export const MallOrderController = Controllers.createClass({
  models: { model: MallOrderModel },

  initialize() {
    this.loadView(withLoadingPage(MallOrderView, ({ data }) => data.get('pointShopItemId'), '订单'))
  },
  onShow() {
    this.model.fetch()
  },

  render() {
    return {
      data: this.model.get(),
      loading: this.model.record.loading,
      /** Whether the user has just placed the order and was taken here from the item's page. */
      fromItem: Boolean(location.getQueryArgv('fromItem', this.__url)),
    }
  },
})
export type MallOrderController = InstanceType<typeof MallOrderController>
