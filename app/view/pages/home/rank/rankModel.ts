import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { type Owner, rowsOf } from '@/core/list/rows'
import type { Immutable } from '@/core/util/immutable'
import type { RankingRow } from '../homeTypes'
import { boardOf, boards } from './boards'

interface KeyedRankingRow extends RankingRow {
  key: string
}

export type RankingEntry = Immutable<KeyedRankingRow>

const createRanking = (owner: Owner, type: number) =>
  new LoadedRecord(owner, '/client/getRankingList', { type }, (rows: RankingRow[]): { entries: KeyedRankingRow[] } => ({
    entries: rows.map((row) => ({ ...row, key: `${type}_${row.rankingListId}` })),
  }))

/** The leaderboards, and which of them is on screen. */
export const rankModel = Models.createClass({
  board: 0,
  /** 0 this month, 1 all time; a board that has only one list shows that. */
  period: 0,
  /** Of each board those for its periods, as they were last loaded. */
  rankings: slot<ReturnType<typeof createRanking>[][]>(),

  initialize() {
    this.board = boardOf(this.getQueryArgv('type'))
    this.rankings = boards.map(({ types }) => types.map((type) => createRanking(this, type)))
  },

  /** The one on screen. */
  getRanking() {
    const rankings = this.rankings[this.board]
    return rankings[this.period] ?? rankings[0]
  },

  selectBoard(board: number) {
    this.board = board
    this.change()
    return this.fetch()
  },
  selectPeriod(period: number) {
    this.period = period
    this.change()
    return this.fetch()
  },

  fetch() {
    return this.getRanking().fetch()
  },

  /** Follows the user on the row, or ends that. */
  follow(key: RowKey) {
    const ranking = this.getRanking()
    const rows = rowsOf<RankingEntry>(
      this,
      () => ranking.get().get('entries') ?? List(),
      (entries, isUnconfirmed) => ranking.setItem(ranking.get().set('entries', entries), isUnconfirmed),
    )
    return followRow(rows, key, rows.getItem(key).get('clientId'))
  },
})
export type rankModel = InstanceType<typeof rankModel>
