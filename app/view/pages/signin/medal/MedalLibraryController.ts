import { Controllers } from '@/core/framework/createClass'
import { MedalLibraryView } from './MedalLibraryView'
import { medalLibraryModel } from './medalLibraryModel'

export const MedalLibraryController = Controllers.createClass({
  models: { medalLibraryModel },

  initialize() {
    this.loadView(MedalLibraryView)
  },

  onCreate() {
    return this.medalLibraryModel.fetch()
  },

  render() {
    return { medalData: this.medalLibraryModel.get(), hasFailed: this.medalLibraryModel.hasFailed }
  },
})
export type MedalLibraryController = InstanceType<typeof MedalLibraryController>
