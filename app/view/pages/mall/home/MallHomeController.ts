import { Controllers } from '@/core/framework/createClass'
import { MallHomeModel } from './MallHomeModel'
import { MallView } from './MallView'

/** Home page of the mall, where users exchange Mulbo (the app's points) for goods. */
export const MallHomeController = Controllers.createClass({
  models: { model: MallHomeModel },
  passes: { model: ['fetch'] },

  initialize() {
    this.loadView(MallView)
  },
  onShow() {
    this.fetch()
  },

  render() {
    return { shop: this.model.get(), loading: this.model.record.loading }
  },
})
export type MallHomeController = InstanceType<typeof MallHomeController>
