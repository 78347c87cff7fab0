import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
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
  history: slot<PageHelper<CoinLedgerEntry & { key: number }>>(),

  initialize() {
    this.history = new PageHelper(this, '/coin/getClientCoinHistory', (entries: CoinLedgerEntry[]) => ({
      data: entries.map((entry) => ({ ...entry, key: entry.coinClientId })),
    }))
  },

  async fetchTotalCoins() {
    const answer = await ask<{ totalCoin: number }>('/coin/getClientCoinTotal')
    if (!answer) return
    balance = answer.totalCoin
    this.change()
  },
  getTotalCoins: () => balance,

  fetchHistory() {
    return this.history.fetch()
  },
  fetchMoreHistory() {
    return this.history.fetchNext()
  },
  getHistory() {
    return this.history.get()
  },
})
export type rechargeModel = InstanceType<typeof rechargeModel>
