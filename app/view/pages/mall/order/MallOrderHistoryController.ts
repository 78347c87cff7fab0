import { Controllers } from '@/core/framework/createClass'
import { MallOrderHistoryModel } from './MallOrderHistoryModel'
import { MallOrderHistoryView } from './MallOrderHistoryView'

export const MallOrderHistoryController = Controllers.createClass({
  models: { model: MallOrderHistoryModel },

  initialize() {
    this.loadView(MallOrderHistoryView)
  },
  onShow() {
    this.model.fetch()
  },

  render() {
    return { data: this.model.get() }
  },
})
export type MallOrderHistoryController = InstanceType<typeof MallOrderHistoryController>
