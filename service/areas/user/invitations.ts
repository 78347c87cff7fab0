import { type Answers, type Call, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { isNewcomer } from '../../records'
import { SAMPLE_MEMBER } from '../../shared/lookup'
import { earn } from '../../shared/wallet'

const REWARD = 200

/** Who has invited the member; 0 for nobody. */
const invitations = memberState(() => ({ inviterId: 0 }))

const codeOf = (clientId: number) => `PQ${clientId * 7919}`

function checkInvite(call: Call) {
  const { clientId } = call.member
  const { inviterId } = invitations(call)
  const inviter = call.state.members.get(inviterId)
  return {
    clientId,
    code: codeOf(clientId),
    sendClientId: inviterId,
    sendClientName: inviter?.name ?? '',
    sendClientImage: inviter?.image ?? '',
    point: REWARD,
    isOld: Number(clientId !== SAMPLE_MEMBER && !isNewcomer(call.member)),
  }
}

/** Both are rewarded. */
function acceptInvitation(call: Call) {
  const { state, member } = call
  const inviter = [...state.members.values()].find(({ clientId }) => codeOf(clientId) === call.text('code').trim())
  if (!inviter || inviter === member) throw new Refusal('邀请码不存在，请检查一下')
  if (invitations(call).inviterId) throw new Refusal('每个设备只能被邀请一次')
  invitations(call).inviterId = inviter.clientId
  earn(call, 'point', REWARD, '填写好友的邀请码')
  earn({ state, member: inviter }, 'point', REWARD, '邀请好友')
}

export const invitationAnswers: Answers = {
  'GET /invite/checkInvite': checkInvite,
  'POST /invite/inviteClient': acceptInvitation,
}
