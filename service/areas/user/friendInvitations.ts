import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { isNewMember } from '../../records'
import { TEST_MEMBER_ID } from '../../shared/lookup'
import { earn } from '../../shared/wallet'
import { createMemberStateGetter } from '../../stateGetters'

const REWARD_POINTS = 200

/** `inviterId` is the id of the friend whose invitation code the member has entered, or 0 if there is none. */
const getAcceptedInvitation = createMemberStateGetter(() => ({ inviterId: 0 }))

const getInvitationCode = (clientId: number) => `PQ${clientId * 7919}`

function getInvitationDetails(call: ApiCall) {
  const { clientId } = call.member
  const { inviterId } = getAcceptedInvitation(call)
  const inviter = call.state.members.get(inviterId)
  return {
    clientId,
    code: getInvitationCode(clientId),
    sendClientId: inviterId,
    sendClientName: inviter?.name ?? '',
    sendClientImage: inviter?.image ?? '',
    point: REWARD_POINTS,
    isOld: Number(clientId !== TEST_MEMBER_ID && !isNewMember(call.member)),
  }
}

function acceptInvitation(call: ApiCall) {
  const { state, member } = call
  const inviter = [...state.members.values()].find(
    ({ clientId }) => getInvitationCode(clientId) === call.text('code').trim(),
  )
  if (!inviter || inviter === member) throw new RequestError('邀请码不存在，请检查一下')
  if (getAcceptedInvitation(call).inviterId) throw new RequestError('每个设备只能被邀请一次')
  getAcceptedInvitation(call).inviterId = inviter.clientId
  earn(call, 'point', REWARD_POINTS, '填写好友的邀请码')
  earn({ state, member: inviter }, 'point', REWARD_POINTS, '邀请好友')
}

export const friendInvitationHandlers: RequestHandlers = {
  'GET /invite/checkInvite': getInvitationDetails,
  'POST /invite/inviteClient': acceptInvitation,
}
