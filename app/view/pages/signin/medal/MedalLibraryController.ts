import { Controllers } from '@/core/framework/createClass'
import { MedalLibraryView } from './MedalLibraryView'
import { medalLibraryModel } from './medalLibraryModel'

export const MedalLibraryController = Controllers.createClass({
  models: { medalLibraryModel },

  initialize() {
    this.loadView(MedalLibraryView)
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
