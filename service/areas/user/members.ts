import { type Answers, type Call, Refusal } from '../../call'
import { memberRecord, ownRecord } from '../../shared/rows'

/** The member that an argument names. */
export function memberAt(call: Call) {
  const member = call.state.members.get(call.number('clientId'))
  if (!member) throw new Refusal('用户不存在或已注销')
  return member
}

export const memberAnswers: Answers = {
  /** Somebody's page; without an id the visitor's own. */
  'GET /v2/client/get': (call) => {
    const clientId = call.number('clientId')
    if (!clientId || clientId === call.visitor?.clientId) return ownRecord(call.state, call.member)
    return memberRecord(call, memberAt(call))
  },
}
