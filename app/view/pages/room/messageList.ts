import { List } from 'immutable'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** In the place of a message that was revoked, only `sysMessage` is there. */
interface LiveMessage {
  clientId?: number
  clientName?: string
  clientImage?: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime?: string
  text?: string
  sysMessage?: string
}

/** What teachers and their assistants post. */
export interface TeacherMessage extends LiveMessage {
  educationCourseTeacherMessageId?: number
  /** 1 text, 2 uploaded video, 3 picture, 4 voice, 5 page with a player. `text` is the address of all but the first. */
  textType?: number
  /** The picture of a video. */
  thumbnail?: string
  /** The student's message that this text answers, or 0. */
  educationCourseStudentMessageId?: number
  studentClientName?: string
  studentText?: string
  /** `type` 2 is a question. */
  studentMessage?: { type: number }
  /** `state` 1 when the user has heard this voice message. */
  messageClient?: { state: number }
}

/** What students post on the wall. */
export interface StudentMessage extends LiveMessage {
  educationCourseStudentMessageId?: number
  /** 1 comment, 2 question. */
  type?: number
  /** Its author teaches. */
  isAdmin?: boolean
  /** 1 while its author is muted. */
  isForbid?: number
  /** 1 when it has been put on the main screen. */
  isOnWall?: number
}

export type LiveRow = Immutable<TeacherMessage & StudentMessage & { key: string | number }>

/** The messages that have been loaded. */
export interface MessageList {
  data: List<LiveRow>
  /** How many the service has. */
  count: number
}

/** What the service tells everyone in the room, and answers to "turnpage". */
export interface LiveEvent {
  operate?: string
  /** The message that it is about; for "forbid" the user. */
  id?: number
  message?: { count: number; data: (TeacherMessage & StudentMessage)[] }
  /** The newest message of the lecture, which may not be loaded yet. */
  lastMessage?: TeacherMessage
  sysMessage?: string
  /** The user teaches in this room. */
  isAdmin?: boolean
  text?: string
  textType?: number
  thumbnail?: string
  /** With our own "heard": the new state of a voice message. */
  state?: number
}

export interface ListKind {
  /** The member with a message's id. */
  id: 'educationCourseTeacherMessageId' | 'educationCourseStudentMessageId'
  isNewestFirst?: boolean
}

export const noMessages: MessageList = { data: List(), count: 0 }

const REVOKED = 'revoked_'

/** Not the line in the place of a message that was revoked. */
export const isMessage = (row: LiveRow) => !String(row.get('key')).startsWith(REVOKED)

const countMessages = ({ data }: MessageList) => data.count(isMessage)

/** How many messages the service has that are not in the list. */
export const countMissing = (list: MessageList) => Math.max(0, list.count - countMessages(list))

/** As lists hold it. */
const toRow = (item: TeacherMessage & StudentMessage, { id }: ListKind) =>
  toImmutable({ ...item, key: item[id] }) as LiveRow

const toggle = (mark?: number) => (mark === 1 ? 2 : 1)

/** The list after the event. An event may come twice or too late: no message enters the list a second time. */
export function foldEvent(list: MessageList, event: LiveEvent, kind: ListKind): MessageList {
  const { operate, id, message, sysMessage = '', text, textType, thumbnail, state } = event
  const { data } = list
  const { count = list.count, data: sent = [] } = message ?? {}

  const find = (key: unknown) => data.findIndex((row) => String(row.get('key')) === String(key))
  const index = find(id)
  const row = index < 0 ? undefined : data.get(index)
  const change = (patch: (row: LiveRow) => LiveRow) => (row ? { ...list, data: data.set(index, patch(row)) } : list)
  // A page may bring thousands.
  const held = new Set(sent.length ? data.map((row) => String(row.get('key'))) : [])
  const added = sent.filter((item) => !held.has(String(item[kind.id]))).map((item) => toRow(item, kind))

  switch (operate) {
    case 'revoke': {
      const note = toImmutable({ key: REVOKED + id, sysMessage }) as LiveRow
      // Of a message that isn't loaded yet the next page will tell.
      return row ? { count: list.count - 1, data: data.set(index, note) } : list
    }
    case 'change':
      return change((held) => held.merge({ text, textType, thumbnail }))
    case 'onwall':
      return change((held) => held.update('isOnWall', toggle))
    case 'heard':
      return change((held) => held.setIn(['messageClient', 'state'], state))
    case 'forbid': {
      const isBy = (held: LiveRow) => String(held.get('clientId')) === String(id)
      return { ...list, data: data.map((held) => (isBy(held) ? held.update('isForbid', toggle) : held)) }
    }
    case 'insertMsg':
      return { count, data: row ? data.splice(index, 0, ...added) : data }
    case 'turnpage': {
      const next = { count, data: data.concat(added) }
      // A page without anything new is the last one, whatever the count says.
      return added.length ? next : { ...next, count: countMessages(next) }
    }
    default: {
      if (kind.isNewestFirst) return { count, data: List(added).concat(data) }
      // A new message stands at the end only when all before it are there. Otherwise it comes with its page.
      const isNext = data.isEmpty() || countMessages(list) + added.length >= count
      return { count, data: isNext ? data.concat(added) : data }
    }
  }
}

/** What a teacher does with the lecture. A new message has no `operate`. */
export interface LiveCommand {
  operate?: 'revoke' | 'insertMsg' | 'change'
  /** The message that it is about. */
  id?: number
  text?: string
  textType?: number
  thumbnail?: string
  /** The student's message that a new one answers, or 0. */
  educationCourseStudentMessageId?: number
}

/** A command, and what was known when it was given. */
export interface GivenCommand {
  command: LiveCommand
  /** Who has given it. */
  clientId: number
  /** The id of the newest message at that time. */
  newest: number
  /** The service has got it: a new message of theirs is the one, also if it has been put in other words. */
  isRead?: boolean
  /** The service has told of such a change since. Somebody else may have made it. */
  isTold?: boolean
}

const isSame = (one: unknown, other: unknown) => String(one) === String(other)

/** Whether the event tells of such a change as the command was to make. */
export const isToldBy = ({ operate, id }: LiveEvent, { command }: GivenCommand) =>
  !!operate && operate === command.operate && isSame(id, command.id)

/**
 * Whether the list shows what the command was to do. Events don't name the command that they answer, and the same user
 * may teach from two phones: only a newer message of theirs with this content is the one that was posted.
 */
export function isDone({ data }: MessageList, { command, clientId, newest, isRead }: GivenCommand) {
  const { operate, id, text = '', textType } = command
  const says = (row: LiveRow) => isSame(row.get('textType'), textType) && row.get('text')?.trim() === text.trim()
  const target = data.find((row) => isSame(row.get('key'), id))
  if (operate === 'revoke') return !target
  if (operate === 'change') return !!target && says(target)
  return data.some(
    (row) => Number(row.get('key')) > newest && isSame(row.get('clientId'), clientId) && (isRead || says(row)),
  )
}
