import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { MallOrderModel } from './MallOrderModel'
import { MallOrderView } from './MallOrderView'

/** An exchange in the mall: what it was, and how far it has come. */
export const MallOrderController = Controllers.createClass({
  models: { model: MallOrderModel },

  initialize() {
    this.loadView(whenLoaded(MallOrderView, ({ data }) => data.get('pointShopItemId'), '订单'))
  },
  onShow() {
    this.model.fetch()
  },

  render() {
    return {
      data: this.model.get(),
      loading: this.model.record.loading,
      /** The order has just been made. */
      fromItem: Boolean(location.getQueryArgv('fromItem', this.__url)),
    }
  },
})
export type MallOrderController = InstanceType<typeof MallOrderController>
