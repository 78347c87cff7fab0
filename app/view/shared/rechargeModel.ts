import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { createSharedStateGetter } from '@/core/list/sharedState'

export interface CoinLedgerEntry {
  coinClientId: number
  description: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  /** 1 if the user received the coins; any other value if they were spent. */
  type: number
  coin: number
}

const getSharedCoinTotal = createSharedStateGetter(
  (owner) => new LoadedRecord<{ totalCoin: number }>(owner, '/coin/getClientCoinTotal'),
)

/** The user's Vondi: coins that they buy with money, and pay for courses with. */
export const rechargeModel = Models.createClass({
  total: declareField<LoadedRecord<{ totalCoin: number }>>(),
  history: declareField<PageHelper<CoinLedgerEntry & { key: number }>>(),

  initialize() {
    this.total = getSharedCoinTotal(this)
    this.history = new PageHelper(this, '/coin/getClientCoinHistory', (entries: CoinLedgerEntry[]) => ({
      data: entries.map((entry) => ({ ...entry, key: entry.coinClientId })),
    }))
  },

  fetchTotalCoins() {
    return this.total.fetch()
  },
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
