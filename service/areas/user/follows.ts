import type { ApiCall, RequestHandlers } from '../../apiCall'
import { findMarks, getMarkedIds } from '../../shared/marks'
import { toMemberRow } from '../../shared/rows'
import { openInbox } from './unread'

/** `remindId` in the result is the follower's id. */
export const getFollowers = (call: ApiCall, clientId: number) =>
  findMarks(call, 'follow')
    .filter((mark) => mark.id === clientId && call.state.members.has(mark.clientId))
    .map((mark) => ({ remindId: mark.clientId, createTime: mark.createTime }))
    .sort((a, b) => b.createTime.localeCompare(a.createTime))

const getFollowerId = ({ remindId }: { remindId: number }) => remindId

/** Leaves out deleted accounts. */
const getMemberRows = (call: ApiCall, ids: number[]) =>
  ids.flatMap((id) => call.state.members.get(id) ?? []).map((member) => toMemberRow(call, member))

const paginateMembers = (call: ApiCall, ids: number[]) => call.paginate(getMemberRows(call, ids), (row) => row)

export const followHandlers: RequestHandlers = {
  'GET /client/getFollow': (call) => paginateMembers(call, getMarkedIds(call, 'follow', call.number('clientId'))),
  'GET /client/getFollowed': (call) =>
    paginateMembers(call, getFollowers(call, call.number('clientId')).map(getFollowerId)),
  'GET /remind/getFollowRemindInfo': (call) => {
    const { count, data } = openInbox(call, 'follow', getFollowers(call, call.member.clientId))
    return { count, data: getMemberRows(call, data.map(getFollowerId)) }
  },
}
