import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { toOwnProfile, toPublicProfile } from '../../shared/rows'

export function getRequestedMember(call: ApiCall) {
  const member = call.state.members.get(call.number('clientId'))
  if (!member) throw new RequestError('用户不存在或已注销')
  return member
}

export const memberHandlers: RequestHandlers = {
  'GET /v2/client/get': (call) => {
    const clientId = call.number('clientId')
    if (!clientId || clientId === call.visitor?.clientId) return toOwnProfile(call.state, call.member)
    return toPublicProfile(call, getRequestedMember(call))
  },
}
