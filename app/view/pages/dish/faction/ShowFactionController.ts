import { Controllers } from '@/core/framework/createClass'
import { FactionView } from './FactionView'
import { factionModel } from './factionModel'

/** Screen with the recipes of the community's leader, a user whose id is in the app's settings. */
export const ShowFactionController = Controllers.createClass({
  models: { factionModel },

  initialize() {
    this.loadView(FactionView)
  },
  onCreate() {
    this.factionModel.fetch()
    this.factionModel.fetchFactionMasterDynamic()
  },

  render() {
    return { data: this.factionModel.getData(), feedActions: this.factionModel.feedActions }
  },
})
export type ShowFactionController = InstanceType<typeof ShowFactionController>
