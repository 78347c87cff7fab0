import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { message } from '@/core/util/message'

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
    const reasons = await ask.quietly<ReportReason[]>('/client/getReportReason')
    if (!reasons) return
    this.reasons = List(reasons)
    this.change()
  },

  /** Resolves to whether the service has taken the report. The user reads it either way. */
  async report(recvClientId: number, reason: string) {
    const isTaken = await tell('/client/report', { recvClientId, reason })
    if (isTaken) message('举报成功')
    return isTaken
  },
})
export type reportModel = InstanceType<typeof reportModel>
