import { Controllers } from '@/core/framework/createClass'
import { RankView } from './RankView'
import { rankModel } from './rankModel'

/** The page with the leaderboards of users. The parameter `type` in its URL selects one, e.g. `/rank?type=point`. */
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
    const { boardIndex, period } = this.rankModel
    const ranking = this.rankModel.getRanking()
    return { board: boardIndex, period, entries: ranking.get().get('entries'), loading: ranking.loading }
  },
})
export type RankController = InstanceType<typeof RankController>
