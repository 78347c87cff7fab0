import { type Answers, Refusal } from '../../call'
import { memberRecord, ownRecord } from '../../shared/rows'

export const memberAnswers: Answers = {
  /** Somebody's page; without an id the visitor's own. */
  'GET /v2/client/get': (call) => {
    const clientId = call.number('clientId')
    if (!clientId || clientId === call.visitor?.clientId) return ownRecord(call.state, call.member)
    const member = call.state.members.get(clientId)
    if (!member) throw new Refusal('用户不存在或已注销')
    return memberRecord(call, member)
  },
}
