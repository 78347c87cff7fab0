import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { MedalView } from './MedalView'
import { medalModel } from './medalModel'

export const MedalController = Controllers.createClass({
  models: { medalModel },

  initialize() {
    this.loadView(withLoadingPage(MedalView, ({ medalData }) => medalData.get('medalId')))
  },

  onShow() {
    this.medalModel.fetch()
  },

  render() {
    return { medalData: this.medalModel.get(), loading: this.medalModel.record.loading }
  },
})
export type MedalController = InstanceType<typeof MedalController>
