import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { onUserLeave } from '@/core/session/userState'

/** A line of the user's account of coins. */
export interface CoinLedgerEntry {
  coinClientId: number
  description: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  /** 1 came in, everything else went out. Sometimes a text. */
  type: number | string
  coin: number | string
}

/** What any screen has heard last. Nothing while that is unknown. */
let balance: number | undefined
onUserLeave(() => {
  balance = undefined
})

/** The Vondi of the user, the coins that buy courses. */
export const rechargeModel = Models.createClass({
  total: slot<LoadedRecord<{ totalCoin: number }>>(),
  history: slot<PageHelper<CoinLedgerEntry & { key: number }>>(),

  initialize() {
    this.total = new LoadedRecord(this, async (get) => {
      const total = await get<{ totalCoin: number }>('/coin/getClientCoinTotal')
      if (total) balance = total.totalCoin
      return total
    })
    this.history = new PageHelper(this, '/coin/getClientCoinHistory', (entries: CoinLedgerEntry[]) => ({
      data: entries.map((entry) => ({ ...entry, key: entry.coinClientId })),
    }))
  },

  fetchTotalCoins() {
    return this.total.fetch()
  },
  getTotalCoins: () => balance,

  fetchHistory() {
    return this.history.fetch()
  },
  getHistory() {
    return this.history.get()
  },
})
export type rechargeModel = InstanceType<typeof rechargeModel>
