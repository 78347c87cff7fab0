import { Controllers } from '@/core/framework/createClass'
import { MallHomeModel } from './MallHomeModel'
import { MallView } from './MallView'

/** Where users spend their Mulbo. */
export const MallHomeController = Controllers.createClass({
  models: { model: MallHomeModel },

  initialize() {
    this.loadView(MallView)
  },
  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return this.model.fetch()
  },

  render() {
    return { data: this.model.get(), point: this.model.getPoint(), hasFailed: this.model.hasFailed }
  },
})
export type MallHomeController = InstanceType<typeof MallHomeController>
