import type { Call } from '../../call'
import { memberState } from '../../ownState'

/** How much of each list of messages is unread at the start. */
const UNREAD = { comment: 3, other: 5, reward: 1, question: 2, follow: 3, letter: 2, course: 1, feedback: 0 }
export type Inbox = keyof typeof UNREAD

export interface Message {
  remindId: number
  createTime: string
}

const readIds = memberState(() => new Map<Inbox, Set<number>>())

/** The ids of what the member has read of these messages, the newest of which come first. */
function readIn(call: Call, inbox: Inbox, messages: Message[]) {
  const ids = readIds(call).get(inbox) ?? new Set(messages.slice(UNREAD[inbox]).map(({ remindId }) => remindId))
  readIds(call).set(inbox, ids)
  return ids
}

export const countUnread = (call: Call, inbox: Inbox, messages: Message[]) =>
  messages.filter(({ remindId }) => !readIn(call, inbox, messages).has(remindId)).length

/** A page of a list. Who opens a list has read all of it. */
export function openInbox<Row extends Message>(call: Call, inbox: Inbox, messages: Row[]) {
  const read = readIn(call, inbox, messages)
  const page = call.page(messages, (row) => ({ ...row, isRead: Number(read.has(row.remindId)) }))
  for (const { remindId } of messages) read.add(remindId)
  return page
}
