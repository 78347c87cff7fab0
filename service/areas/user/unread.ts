import type { ApiCall } from '../../apiCall'
import { createMemberStateGetter } from '../../stateGetters'

/** Number of messages in each inbox that are unread when the member opens the app for the first time. */
const INITIAL_UNREAD_COUNTS = {
  comment: 3,
  other: 5,
  reward: 1,
  question: 2,
  follow: 3,
  letter: 2,
  course: 1,
  feedback: 0,
}
export type InboxName = keyof typeof INITIAL_UNREAD_COUNTS

export interface InboxMessage {
  remindId: number
  createTime: string
}

const getReadIdsByInbox = createMemberStateGetter(() => new Map<InboxName, Set<number>>())

/**
 * Returns the ids of the messages that the member has read. `messages` must be sorted, newest first: on the first call
 * for an inbox, all except the newest few are marked as read.
 */
function getReadIds(call: ApiCall, inbox: InboxName, messages: InboxMessage[]) {
  const ids =
    getReadIdsByInbox(call).get(inbox) ??
    new Set(messages.slice(INITIAL_UNREAD_COUNTS[inbox]).map(({ remindId }) => remindId))
  getReadIdsByInbox(call).set(inbox, ids)
  return ids
}

export const countUnread = (call: ApiCall, inbox: InboxName, messages: InboxMessage[]) =>
  messages.filter(({ remindId }) => !getReadIds(call, inbox, messages).has(remindId)).length

/** Marks all `messages` as read, not only those on the returned page. */
export function openInbox<Row extends InboxMessage>(call: ApiCall, inbox: InboxName, messages: Row[]) {
  const read = getReadIds(call, inbox, messages)
  const page = call.paginate(messages, (row) => ({ ...row, isRead: Number(read.has(row.remindId)) }))
  for (const { remindId } of messages) read.add(remindId)
  return page
}
