import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { PageHelper } from '@/core/list/PageHelper'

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

/** All screens share it. */
const openTotal = lasting((owner) => new LoadedRecord<{ totalCoin: number }>(owner, '/coin/getClientCoinTotal'))

/** The Vondi of the user, the coins that buy courses. */
export const rechargeModel = Models.createClass({
  total: slot<LoadedRecord<{ totalCoin: number }>>(),
  history: slot<PageHelper<CoinLedgerEntry & { key: number }>>(),

  initialize() {
    this.total = openTotal(this)
    this.history = new PageHelper(this, '/coin/getClientCoinHistory', (entries: CoinLedgerEntry[]) => ({
      data: entries.map((entry) => ({ ...entry, key: entry.coinClientId })),
    }))
  },

  fetchTotalCoins() {
    return this.total.fetch()
  },
  /** Nothing while that is unknown. */
  getTotalCoins(): number | undefined {
    return this.total.get().get('totalCoin')
  },

  fetchHistory() {
    return this.history.fetch()
  },
  getHistory() {
    return this.history.get()
  },
})
export type rechargeModel = InstanceType<typeof rechargeModel>
