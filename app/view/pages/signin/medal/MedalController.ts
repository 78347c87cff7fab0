import { Controllers } from '@/core/framework/createClass'
import { MedalView } from './MedalView'
import { medalModel } from './medalModel'

export const MedalController = Controllers.createClass({
  models: { medalModel },

  initialize() {
    this.loadView(MedalView)
  },

  onCreate() {
    return this.medalModel.fetch()
  },

  render() {
    return { medalData: this.medalModel.get(), hasFailed: this.medalModel.hasFailed }
  },
})
export type MedalController = InstanceType<typeof MedalController>
