import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { MedalLibraryView } from './MedalLibraryView'
import { medalLibraryModel } from './medalLibraryModel'

export const MedalLibraryController = Controllers.createClass({
  models: { medalLibraryModel },

  initialize() {
    this.loadView(withLoadingPage(MedalLibraryView, ({ medalData }) => medalData, '我的勋章'))
  },

  onShow() {
    this.medalLibraryModel.fetch()
  },

  render() {
    const { record } = this.medalLibraryModel
    return { medalData: record.get().get('sections'), loading: record.loading }
  },
})
export type MedalLibraryController = InstanceType<typeof MedalLibraryController>
