import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import type { RowKey } from '@/core/list/PageHelper'
import { rowsOf } from '@/core/list/rows'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { RankingRow } from '../homeTypes'
import { boardOf, boards } from './boards'

export type RankingEntry = Immutable<RankingRow & { key: string }>

interface Ranking {
  /** The best first; absent until they have come. */
  entries?: List<RankingEntry>
  /** The last load was refused or never answered. */
  hasFailed?: boolean
}

/** The leaderboards, and which of them is on screen. */
export const rankModel = Models.createClass({
  board: 0,
  /** 0 this month, 1 all time; a board that has only one list shows that. */
  period: 0,
  /** By their type, each as it was last loaded. */
  rankings: {} as Readonly<Record<number, Ranking>>,

  initialize() {
    this.board = boardOf(this.getQueryArgv('type'))
  },

  getType() {
    const { types } = boards[this.board]
    return types[this.period] ?? types[0]
  },
  getRanking() {
    return this.rankings[this.getType()] ?? {}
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

  async fetch() {
    const type = this.getType()
    const rows = await ask<RankingRow[]>('/client/getRankingList', { type })
    const keyed = rows?.map((row) => ({ ...row, key: `${type}_${row.rankingListId}` }))
    this.set(type, keyed ? { entries: toImmutable(keyed) } : { ...this.rankings[type], hasFailed: true })
  },

  /** Follows the user on the row, or ends that. */
  follow(key: RowKey) {
    const type = this.getType()
    const rows = rowsOf<RankingEntry>(
      this,
      () => this.rankings[type].entries ?? List(),
      (entries) => this.set(type, { entries }),
    )
    return followRow(rows, key, rows.getItem(key).get('clientId'))
  },

  set(type: number, ranking: Ranking) {
    this.rankings = { ...this.rankings, [type]: ranking }
    this.change()
  },
})
export type rankModel = InstanceType<typeof rankModel>
