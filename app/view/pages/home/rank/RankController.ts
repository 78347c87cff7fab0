import { Controllers } from '@/core/framework/createClass'
import { RankView } from './RankView'
import { rankModel } from './rankModel'

/** The leaderboards of users. `type` in the address selects one. */
export const RankController = Controllers.createClass({
  models: { rankModel },
  passes: { rankModel: ['selectBoard', 'selectPeriod', 'follow'] },

  initialize() {
    this.loadView(RankView)
  },

  onShow() {
    this.rankModel.fetch()
  },

  render() {
    const { board, period } = this.rankModel
    const ranking = this.rankModel.getRanking()
    return { board, period, entries: ranking.get().get('entries'), loading: ranking.loading }
  },
})
export type RankController = InstanceType<typeof RankController>
