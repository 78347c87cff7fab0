import type { Answers, Call } from '../../call'
import type { Member } from '../../records'
import { matching } from '../../shared/keyword'
import { contentAt, membersIn } from '../../shared/lookup'
import { has, type Mark, setMark } from '../../shared/marks'
import { memberRow } from '../../shared/rows'

/** Who has been asked to answer this question. */
const invited = (call: Call): Mark => `question/invite/${contentAt(call).contentId}`

const inviteeRow = (call: Call, member: Member) => ({
  ...memberRow(call, member),
  isInvite: has(call, invited(call), member.clientId),
})

/** Everybody but the visitor, experts first. */
const candidates = (call: Call) =>
  membersIn(call.state)
    .filter((member) => member !== call.member)
    .sort((a, b) => b.isMaster - a.isMaster)

export const invitationAnswers: Answers = {
  'GET /invite/getInviteClient': (call) => call.page(candidates(call), (member) => inviteeRow(call, member)),
  'GET /invite/search': (call) =>
    call.page(
      matching(call, candidates(call), ({ name }) => name),
      (member) => inviteeRow(call, member),
    ),
  'POST /invite/invite': (call) => {
    setMark(call, invited(call), call.number('receiveClientId'), true)
    return { isInvite: 1 }
  },
}
