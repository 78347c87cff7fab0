import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'

export interface PointLedgerEntry {
  key: number
  pointClientId: number
  /** 1 a gain, as a number or as text; anything else is a spending. */
  type: number | string
  point: number
  description: string
  /** Begins "yyyy-MM-dd". */
  createTime: string
}

/** What the user's Mulbo came from and went into. */
export const checkCoinsModel = Models.createClass({
  entries: slot<PageHelper<PointLedgerEntry>>(),

  initialize() {
    this.entries = new PageHelper(
      '/v2/client/getActivity',
      (answer: { cookClient: { pointDetail: PointLedgerEntry[] } }) => ({
        data: answer.cookClient.pointDetail.map((entry) => ({ ...entry, key: entry.pointClientId })),
      }),
    )
  },

  fetch() {
    return this.entries.fetch(() => this.change())
  },
  fetchMore() {
    return this.entries.fetchNext(() => this.change())
  },

  get() {
    return this.entries.get()
  },
})
export type checkCoinsModel = InstanceType<typeof checkCoinsModel>
