import { List } from 'immutable'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/**
 * The fields that all messages in a live room have. When a message is revoked, a notice takes its place, which has only
 * a `sysMessage`, e.g. "小麦老师撤回了一条消息".
 */
interface LiveMessage {
  clientId?: number
  clientName?: string
  clientImage?: string
  /** In the server's format, e.g. "2024-03-05 20:00:00". */
  createTime?: string
  text?: string
  sysMessage?: string
}

/** Types of a teacher's message, with their numbers in the API. `webPage` is a web page with a video player. */
export const textTypes = { text: 1, video: 2, picture: 3, voice: 4, webPage: 5 } as const

/** Types of a student's message, with their numbers in the API. */
export const studentMessageTypes = { comment: 1, question: 2 } as const

/** A message from a teacher or an assistant. */
export interface TeacherMessage extends LiveMessage {
  educationCourseTeacherMessageId?: number
  /** A value of `textTypes`. `text` is a URL for all types except `textTypes.text`. */
  textType?: number
  /** URL of a video's preview image. */
  thumbnail?: string
  /** Id of the student's message that this message replies to, or 0. */
  educationCourseStudentMessageId?: number
  studentClientName?: string
  studentText?: string
  /** The student's message that this message replies to. */
  studentMessage?: { type: number }
  /** `state` is 1 if the user has played this voice message. */
  messageClient?: { state: number }
}

/** A message on the discussion wall, where students write. */
export interface StudentMessage extends LiveMessage {
  educationCourseStudentMessageId?: number
  /** A value of `studentMessageTypes`. */
  type?: number
  /** Whether the author is a teacher or an assistant. */
  isAdmin?: boolean
  /** 1 if the author is muted. */
  isForbid?: number
  /** 1 if a teacher has replied to the message and shown it in the live room. */
  isOnWall?: number
}

export type MessageRow = Immutable<TeacherMessage & StudentMessage & { key: string | number }>

/** The messages that have been loaded so far. */
export interface MessageList {
  data: List<MessageRow>
  /** Number of messages on the server. */
  count: number
}

/**
 * Data from the server over the WebSocket: an event for everyone in the room, or a page of messages that the app has
 * requested ("turnpage").
 */
export interface LiveEvent {
  operate?: string
  /** Id of the message that the event is about. For "forbid", the id of the muted user. */
  id?: number
  /** New or requested messages, and the number of messages on the server. An empty list may be missing. */
  message?: { count: number; data?: (TeacherMessage & StudentMessage)[] }
  /** The newest message of the lecture, even if the app hasn't loaded the messages before it yet. */
  lastMessage?: TeacherMessage
  sysMessage?: string
  /** Whether the user is a teacher or an assistant in this room. */
  isAdmin?: boolean
  text?: string
  textType?: number
  thumbnail?: string
  /** For "heard" events, which the app creates itself: 1 if the user has played the voice message. */
  state?: number
}

export interface MessageListOptions {
  /** The field that contains a message's id. Teachers' and students' messages have different ones. */
  idField: 'educationCourseTeacherMessageId' | 'educationCourseStudentMessageId'
  isNewestFirst?: boolean
}

export const emptyMessageList: MessageList = { data: List(), count: 0 }

const REVOKED_KEY_PREFIX = 'revoked_'

/** Returns false for the notice that replaces a revoked message. */
export const isExistingMessage = (row: MessageRow) => !String(row.get('key')).startsWith(REVOKED_KEY_PREFIX)

/**
 * Cached results of `countMessages`. They are needed several times for each event, and counting thousands of rows is
 * slow.
 */
const messageCounts = new WeakMap<List<MessageRow>, number>()

function countMessages({ data }: MessageList) {
  const count = messageCounts.get(data) ?? data.count(isExistingMessage)
  messageCounts.set(data, count)
  return count
}

export const countUnloadedMessages = (list: MessageList) => Math.max(0, list.count - countMessages(list))

const toMessageRow = (item: TeacherMessage & StudentMessage, { idField }: MessageListOptions) =>
  toImmutable({ ...item, key: item[idField] }) as MessageRow

/** The server uses 1 for yes and 2 for no. */
const toggleServerFlag = (flag?: number) => (flag === 1 ? 2 : 1)

/**
 * Returns the list with an event applied. Messages that the list already contains aren't added again, because events
 * may arrive twice or late.
 */
export function applyEventToList(list: MessageList, event: LiveEvent, options: MessageListOptions): MessageList {
  const { operate, id, message, sysMessage = '', text, textType, thumbnail, state } = event
  const { data } = list
  const { count = list.count, data: messages = [] } = message ?? {}

  const index = id === undefined ? -1 : data.findIndex((row) => row.get('key') === id)
  const row = index < 0 ? undefined : data.get(index)
  const updateRow = (patch: (row: MessageRow) => MessageRow) =>
    row ? { ...list, data: data.set(index, patch(row)) } : list
  // Use a map: a page may contain thousands of messages, and searching the list for each of them would be slow.
  const newMessages = new Map<unknown, TeacherMessage & StudentMessage>(
    messages.map((item) => [item[options.idField], item]),
  )
  if (newMessages.size) data.forEach((row) => void newMessages.delete(row.get('key')))
  const newRows = Array.from(newMessages.values(), (item) => toMessageRow(item, options))

  switch (operate) {
    case 'revoke': {
      const notice = toImmutable({ key: REVOKED_KEY_PREFIX + id, sysMessage }) as MessageRow
      // If the message isn't loaded yet, there is nothing to replace: later pages from the server no longer contain it.
      return row ? { count: list.count - 1, data: data.set(index, notice) } : list
    }
    case 'change':
      return updateRow((held) => held.merge({ text, textType, thumbnail }))
    case 'onwall':
      return updateRow((held) => held.update('isOnWall', toggleServerFlag))
    case 'heard':
      return updateRow((held) => held.setIn(['messageClient', 'state'], state))
    case 'forbid': {
      const isFromMutedUser = (held: MessageRow) => held.get('clientId') === id
      return {
        ...list,
        data: data.map((held) => (isFromMutedUser(held) ? held.update('isForbid', toggleServerFlag) : held)),
      }
    }
    case 'insertMsg':
      return { count, data: row ? data.splice(index, 0, ...newRows) : data }
    case 'turnpage': {
      const next = { count, data: data.concat(newRows) }
      // A page without new messages is the last one, even if the server's count is higher.
      return newRows.length ? next : { ...next, count: countMessages(next) }
    }
    default: {
      if (options.isNewestFirst) return { count, data: List(newRows).concat(data) }
      // Append a new message only if all earlier ones are loaded. Otherwise it will be loaded with its page.
      const isNext = countMessages(list) + newRows.length >= count
      return { count, data: isNext ? data.concat(newRows) : data }
    }
  }
}

/** A command that a teacher sends to the server. Without `operate` it posts a new message. */
export interface LiveCommand {
  operate?: 'revoke' | 'insertMsg' | 'change'
  /** Id of the message to revoke or change, or to insert a message before. */
  id?: number
  text?: string
  textType?: number
  thumbnail?: string
  /** Id of the student's message that a new message replies to, or 0. */
  educationCourseStudentMessageId?: number
}
