import type { Answers, Call } from '../../call'
import { allMarks, markedBy } from '../../shared/marks'
import { memberRow } from '../../shared/rows'
import { openInbox } from './unread'

/** Those who follow a member, the latest first. */
export const followersOf = (call: Call, clientId: number) =>
  allMarks(call, 'follow')
    .filter((mark) => mark.id === clientId && call.state.members.has(mark.clientId))
    .map((mark) => ({ remindId: mark.clientId, createTime: mark.createTime }))
    .sort((a, b) => b.createTime.localeCompare(a.createTime))

const idOf = ({ remindId }: { remindId: number }) => remindId

/** What the app reads of those who still have an account. */
const rowsOf = (call: Call, ids: number[]) =>
  ids.flatMap((id) => call.state.members.get(id) ?? []).map((member) => memberRow(call, member))

const pageOf = (call: Call, ids: number[]) => call.page(rowsOf(call, ids), (row) => row)

/** Who follows whom. */
export const followAnswers: Answers = {
  'GET /client/getFollow': (call) => pageOf(call, markedBy(call, 'follow', call.number('clientId'))),
  'GET /client/getFollowed': (call) => pageOf(call, followersOf(call, call.number('clientId')).map(idOf)),
  'GET /remind/getFollowRemindInfo': (call) => {
    const { count, data } = openInbox(call, 'follow', followersOf(call, call.member.clientId))
    return { count, data: rowsOf(call, data.map(idOf)) }
  },
}
