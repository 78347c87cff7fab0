import type { ApiCall, RequestHandlers } from '../../apiCall'
import type { Member } from '../../records'
import { filterByKeyword } from '../../shared/keyword'
import { getActiveMembers, getRequestedContent } from '../../shared/lookup'
import { hasMark, type MarkType, setMark } from '../../shared/marks'
import { toMemberRow } from '../../shared/rows'

/** Each question has its own type of mark for the members who have been invited to answer the question. */
const getInvitationMarkType = (call: ApiCall): MarkType => `question/invite/${getRequestedContent(call).contentId}`

const toCandidateRow = (call: ApiCall, member: Member) => ({
  ...toMemberRow(call, member),
  isInvite: hasMark(call, getInvitationMarkType(call), member.clientId),
})

const getCandidates = (call: ApiCall) =>
  getActiveMembers(call.state)
    .filter((member) => member !== call.member)
    .sort((a, b) => b.isMaster - a.isMaster)

export const invitationHandlers: RequestHandlers = {
  'GET /invite/getInviteClient': (call) => call.paginate(getCandidates(call), (member) => toCandidateRow(call, member)),
  'GET /invite/search': (call) =>
    call.paginate(
      filterByKeyword(call, getCandidates(call), ({ name }) => name),
      (member) => toCandidateRow(call, member),
    ),
  'POST /invite/invite': (call) => {
    setMark(call, getInvitationMarkType(call), call.number('receiveClientId'), true)
    return { isInvite: 1 }
  },
}
