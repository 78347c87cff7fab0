import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { createMemberState } from '../../areaState'
import { isNewMember } from '../../records'
import { SAMPLE_MEMBER_ID } from '../../shared/lookup'
import { earn } from '../../shared/wallet'

const REWARD_POINTS = 200

/** Id of the member whose invitation code the member has entered; 0 if none. */
const getInvitation = createMemberState(() => ({ inviterId: 0 }))

const getInvitationCode = (clientId: number) => `PQ${clientId * 7919}`

function getInvitationState(call: ApiCall) {
  const { clientId } = call.member
  const { inviterId } = getInvitation(call)
  const inviter = call.state.members.get(inviterId)
  return {
    clientId,
    code: getInvitationCode(clientId),
    sendClientId: inviterId,
    sendClientName: inviter?.name ?? '',
    sendClientImage: inviter?.image ?? '',
    point: REWARD_POINTS,
    isOld: Number(clientId !== SAMPLE_MEMBER_ID && !isNewMember(call.member)),
  }
}

/** Accepts the invitation code in the request. Both members get a reward. */
function acceptInvitation(call: ApiCall) {
  const { state, member } = call
  const inviter = [...state.members.values()].find(
    ({ clientId }) => getInvitationCode(clientId) === call.text('code').trim(),
  )
  if (!inviter || inviter === member) throw new RequestError('邀请码不存在，请检查一下')
  if (getInvitation(call).inviterId) throw new RequestError('每个设备只能被邀请一次')
  getInvitation(call).inviterId = inviter.clientId
  earn(call, 'point', REWARD_POINTS, '填写好友的邀请码')
  earn({ state, member: inviter }, 'point', REWARD_POINTS, '邀请好友')
}

export const invitationHandlers: RequestHandlers = {
  'GET /invite/checkInvite': getInvitationState,
  'POST /invite/inviteClient': acceptInvitation,
}
