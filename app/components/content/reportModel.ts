import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'

export interface ReportReason {
  reportReasonId: number
  text: string
}

/** Reports a user to the editors. */
export const reportModel = Models.createClass({
  reasons: List<ReportReason>(),

  getReasons() {
    return this.reasons
  },

  async getReportReason() {
    const reasons = await ask<ReportReason[]>('/client/getReportReason')
    if (!reasons) return
    this.reasons = List(reasons)
    this.change()
  },

  /** Resolves to whether the service has taken the report. */
  report: (recvClientId: number, reason: string) => tell('/client/report', { recvClientId, reason }),
})
export type reportModel = InstanceType<typeof reportModel>
