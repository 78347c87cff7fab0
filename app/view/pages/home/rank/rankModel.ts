import { followRowUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { getNestedRows, type ListOwner } from '@/core/list/rows'
import type { Immutable } from '@/core/util/immutable'
import type { RankingRow } from '../homeTypes'
import { getLeaderboardIndex, leaderboards } from './leaderboards'

interface KeyedRankingRow extends RankingRow {
  key: string
}

export type RankingEntry = Immutable<KeyedRankingRow>

const createRankingRecord = (owner: ListOwner, type: number) =>
  new LoadedRecord<{ entries: KeyedRankingRow[] }>(owner, async (get) => {
    const rows = await get<RankingRow[] | null>('/client/getRankingList', { type })
    if (rows === undefined) return
    // Null means that the ranking is still empty, e.g. at the start of a month.
    return { entries: (rows ?? []).map((row) => ({ ...row, key: `${type}_${row.rankingListId}` })) }
  })

export const rankModel = Models.createClass({
  boardIndex: 0,
  /** 0 for this month, 1 for all time. Has no effect on boards with only one ranking. */
  period: 0,
  /** The rankings by index of the board, then by period: `rankings[board][period]`. */
  rankings: declareField<ReturnType<typeof createRankingRecord>[][]>(),

  initialize() {
    this.boardIndex = getLeaderboardIndex(this.getQueryArgv('type'))
    this.rankings = leaderboards.map(({ rankingTypes }) => rankingTypes.map((type) => createRankingRecord(this, type)))
  },

  /**
   * Returns the ranking that the page shows. Boards that have no ranking for this month always show the one for all
   * time.
   */
  getRanking() {
    const rankings = this.rankings[this.boardIndex]
    return rankings[this.period] ?? rankings[0]
  },

  selectBoard(board: number) {
    this.boardIndex = board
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

  /** Follows the user in the row with this key, or unfollows them. */
  follow(key: RowKey) {
    const rows = getNestedRows<RankingEntry>(this.getRanking(), ['entries'])
    return followRowUser(rows, key, rows.getItem(key).get('clientId'))
  },
})
export type rankModel = InstanceType<typeof rankModel>
