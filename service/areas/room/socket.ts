import { type LiveEvent, textTypes } from '@/view/pages/room/messageList'
import { type ApiCall, RequestError } from '../../apiCall'
import type { Course } from '../../records'
import { getRequestedCourse } from '../../shared/courses'
import { isStaff } from '../../shared/staff'
import { formatHoursAgo } from '../../shared/time'
import { canEnterRoom, getLiveRoom, type LiveRoom, type Message, toMessageRow } from './liveRoom'

/** A command that the app sends over the websocket. Without `operate`, it posts a new message. */
interface Command extends Partial<Message> {
  heartBeat?: string
  operate?: 'turnpage' | 'revoke' | 'insertMsg' | 'change'
  id?: number
  pageSize?: number
  /** With "turnpage": load all messages up to this id instead of `pageSize` messages. */
  watchMessageId?: number
}

const DEFAULT_PAGE_SIZE = 10
/** Time between two messages of the simulated teacher. */
const MESSAGE_INTERVAL_MS = 12_000

const sendEvent = (socket: WebSocket, data: LiveEvent) => socket.send(JSON.stringify({ code: 0, msg: '', data }))

/** The event is different for each user: it says which voice messages the user has played. */
const createMessageEvent = (call: ApiCall, room: LiveRoom, messages: Message[], more: object = {}) => {
  const last = room.messages.at(-1)
  return {
    operate: 'comment',
    message: { count: room.messages.length, data: messages.map((message) => toMessageRow(call, message)) },
    lastMessage: last && toMessageRow(call, last),
    ...more,
  }
}

function broadcast({ connections }: LiveRoom, eventFor: (call: ApiCall) => LiveEvent) {
  for (const { call, socket } of connections) sendEvent(socket, eventFor(call))
}

const getMessageId = (message: Message) => message.educationCourseTeacherMessageId

function createMessage(
  call: ApiCall,
  { text = '', textType = textTypes.text, thumbnail, ...command }: Command,
  clientId: number,
): Message {
  if (!text.trim()) throw new RequestError('内容不能为空')
  return {
    educationCourseTeacherMessageId: call.state.nextId++,
    clientId,
    text,
    textType,
    thumbnail,
    educationCourseStudentMessageId: command.educationCourseStudentMessageId ?? 0,
    createTime: formatHoursAgo(0),
  }
}

function postMessage(room: LiveRoom, message: Message) {
  room.messages.push(message)
  broadcast(room, (call) => createMessageEvent(call, room, [message]))
}

function getNextPage(call: ApiCall, room: LiveRoom, { id, pageSize = DEFAULT_PAGE_SIZE, watchMessageId }: Command) {
  const start = room.messages.findIndex((message) => getMessageId(message) === Number(id)) + 1
  const last = room.messages.findIndex((message) => getMessageId(message) === watchMessageId)
  const end = last < 0 ? start + pageSize : last + 1
  return createMessageEvent(call, room, room.messages.slice(start, end), { operate: 'turnpage' })
}

/**
 * Handles a command of the teacher or an assistant: posts, changes, revokes or inserts a message. Throws if the command
 * refers to a message by somebody else.
 */
function handleStaffCommand(call: ApiCall, course: Course, room: LiveRoom, command: Command) {
  call.requireLogin()
  if (!isStaff(call, course)) throw new RequestError('只有老师可以发言')
  const { clientId, name } = call.member
  const { operate, id = 0 } = command
  if (!operate) return postMessage(room, createMessage(call, command, clientId))

  const index = room.messages.findIndex((message) => getMessageId(message) === Number(id))
  const oldMessage = room.messages[index]
  if (!oldMessage) throw new RequestError('这条消息已经撤回')
  if (oldMessage.clientId !== clientId) throw new RequestError('只能修改自己的消息')
  if (operate === 'revoke') {
    room.messages.splice(index, 1)
    return broadcast(room, () => ({ operate, id, sysMessage: `${name}老师撤回了一条消息` }))
  }
  const message = createMessage(call, command, clientId)
  if (operate === 'insertMsg') {
    room.messages.splice(index, 0, message)
    return broadcast(room, (each) => createMessageEvent(each, room, [message], { operate, id }))
  }
  const { text, textType, thumbnail } = message
  Object.assign(oldMessage, { text, textType, thumbnail })
  broadcast(room, () => ({ operate, id, text, textType, thumbnail }))
}

/**
 * Posts the messages of the sample lecture. Pauses while its teacher is logged in and in the room: the app would mistake
 * these messages for those that the user is sending.
 */
function simulateTeacher(call: ApiCall, course: Course, room: LiveRoom) {
  clearInterval(room.teacherTimer)
  const timer = setInterval(() => {
    const isTeacherInRoom = [...room.connections].some((each) => each.call.visitor?.clientId === course.clientId)
    if (isTeacherInRoom) return
    const text = room.connections.size && room.upcomingMessages.shift()
    if (text) postMessage(room, createMessage(call, { text }, course.clientId))
    else clearInterval(timer)
  }, MESSAGE_INTERVAL_MS)
  timer.unref()
  room.teacherTimer = timer
}

/** Called when a user opens the live room of a lesson. */
export function handleRoomConnection(call: ApiCall, socket: WebSocket) {
  const course = getRequestedCourse(call)
  if (!canEnterRoom(call, course)) return socket.close()
  const room = getLiveRoom(call, course)
  const visitor = { call, socket }
  if (!room.connections.size) simulateTeacher(call, course, room)
  room.connections.add(visitor)
  socket.onclose = () => room.connections.delete(visitor)
  socket.onmessage = ({ data }) => {
    try {
      const command: Command = JSON.parse(String(data))
      if (command.heartBeat) return socket.send('{"heartBeat":"pong"}')
      if (command.operate === 'turnpage') sendEvent(socket, getNextPage(call, room, command))
      else handleStaffCommand(call, course, room, command)
    } catch (error) {
      if (error instanceof RequestError) {
        return socket.send(JSON.stringify({ code: error.code, msg: error.message, data: null }))
      }
      // Errors thrown from a websocket listener would end the process, and with it everybody's connection.
      console.error(error)
      socket.close()
    }
  }
  sendEvent(socket, createMessageEvent(call, room, room.messages.slice(0, DEFAULT_PAGE_SIZE)))
}
