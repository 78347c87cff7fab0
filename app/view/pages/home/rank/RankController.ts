import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { RankView } from './RankView'
import { rankModel } from './rankModel'

/** The leaderboards of users. `type` in the address selects one. */
export const RankController = Controllers.createClass({
  models: { rankModel },

  initialize() {
    this.loadView(RankView)
  },

  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return this.rankModel.fetch()
  },
  selectBoard(board: number) {
    this.rankModel.selectBoard(board)
  },
  selectPeriod(period: number) {
    this.rankModel.selectPeriod(period)
  },
  follow(key: RowKey) {
    this.rankModel.follow(key)
  },

  render() {
    const { board, period } = this.rankModel
    return { board, period, ranking: this.rankModel.getRanking() }
  },
})
export type RankController = InstanceType<typeof RankController>
