import { List } from 'immutable'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'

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
    const answer = await http.get<ReportReason[]>('/client/getReportReason')
    if (answer.code === 0) {
      this.reasons = List(answer.data)
      this.change()
    } else message(answer.msg)
    return answer
  },

  async report(recvClientId: number, reason: string) {
    const answer = await http.post('/client/report', { recvClientId, reason })
    if (answer.code !== 0) message(answer.msg)
    return answer
  },
})
export type reportModel = InstanceType<typeof reportModel>
