import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { message } from '@/core/util/message'

export interface ReportReason {
  reportReasonId: number
  text: string
}

/** Lets users report other users. */
export const reportModel = Models.createClass({
  reasons: List<ReportReason>(),

  getReasons() {
    return this.reasons
  },

  async getReportReason() {
    const reasons = await fetchData.quietly<ReportReason[]>('/client/getReportReason')
    if (!reasons) return
    this.reasons = List(reasons)
    this.change()
  },

  async report(recvClientId: number, reason: string) {
    const isTaken = await sendToServer('/client/report', { recvClientId, reason })
    if (isTaken) message('举报成功')
    return isTaken
  },
})
export type reportModel = InstanceType<typeof reportModel>
