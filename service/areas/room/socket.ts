import type { LiveEvent } from '@/view/pages/room/messageList'
import { type Call, Refusal } from '../../call'
import type { Course } from '../../records'
import { courseAt } from '../../shared/courses'
import { isStaff } from '../../shared/staff'
import { hoursAgo } from '../../shared/time'
import { type Lecture, lectureOf, type Message, mayEnter, messageRow } from './lecture'

/** What the app sends. A post has no `operate`. */
interface Command extends Partial<Message> {
  heartBeat?: string
  operate?: 'turnpage' | 'revoke' | 'insertMsg' | 'change'
  id?: number
  pageSize?: number
  /** Everything up to this message is wanted. */
  watchMessageId?: number
}

const FIRST_PAGE = 10
/** The sample teacher speaks so often, in ms. */
const PAUSE = 12_000

const send = (socket: WebSocket, data: LiveEvent) => socket.send(JSON.stringify({ code: 0, msg: '', data }))

/** An event with messages, for one visitor. */
const news = (call: Call, lecture: Lecture, messages: Message[], more: object = {}) => {
  const last = lecture.messages.at(-1)
  return {
    operate: 'comment',
    message: { count: lecture.messages.length, data: messages.map((message) => messageRow(call, message)) },
    lastMessage: last && messageRow(call, last),
    ...more,
  }
}

function tellAll({ visitors }: Lecture, eventFor: (call: Call) => LiveEvent) {
  for (const { call, socket } of visitors) send(socket, eventFor(call))
}

const idOf = (message: Message) => message.educationCourseTeacherMessageId

function newMessage(
  call: Call,
  { text = '', textType = 1, thumbnail, ...command }: Command,
  clientId: number,
): Message {
  if (!text.trim()) throw new Refusal('内容不能为空')
  return {
    educationCourseTeacherMessageId: call.state.nextId++,
    clientId,
    text,
    textType,
    thumbnail,
    educationCourseStudentMessageId: command.educationCourseStudentMessageId ?? 0,
    createTime: hoursAgo(0),
  }
}

function add(lecture: Lecture, message: Message) {
  lecture.messages.push(message)
  tellAll(lecture, (call) => news(call, lecture, [message]))
}

/** The messages after one, oldest first. */
function turnPage(call: Call, lecture: Lecture, { id, pageSize = FIRST_PAGE, watchMessageId }: Command) {
  const start = lecture.messages.findIndex((message) => idOf(message) === Number(id)) + 1
  const last = lecture.messages.findIndex((message) => idOf(message) === watchMessageId)
  const end = last < 0 ? start + pageSize : last + 1
  return news(call, lecture, lecture.messages.slice(start, end), { operate: 'turnpage' })
}

/** Members of staff post, and change what is their own. */
function obey(call: Call, course: Course, lecture: Lecture, command: Command) {
  call.requireLogin()
  if (!isStaff(call, course)) throw new Refusal('只有老师可以发言')
  const { clientId, name } = call.member
  const { operate, id = 0 } = command
  if (!operate) return add(lecture, newMessage(call, command, clientId))

  const index = lecture.messages.findIndex((message) => idOf(message) === Number(id))
  const held = lecture.messages[index]
  if (!held) throw new Refusal('这条消息已经撤回')
  if (held.clientId !== clientId) throw new Refusal('只能修改自己的消息')
  if (operate === 'revoke') {
    lecture.messages.splice(index, 1)
    return tellAll(lecture, () => ({ operate, id, sysMessage: `${name}老师撤回了一条消息` }))
  }
  const message = newMessage(call, command, clientId)
  if (operate === 'insertMsg') {
    lecture.messages.splice(index, 0, message)
    return tellAll(lecture, (each) => news(each, lecture, [message], { operate, id }))
  }
  const { text, textType, thumbnail } = message
  Object.assign(held, { text, textType, thumbnail })
  tellAll(lecture, () => ({ operate, id, text, textType, thumbnail }))
}

/** The sample teacher goes on while somebody listens. */
function teach(call: Call, course: Course, lecture: Lecture) {
  const timer = setInterval(() => {
    const text = lecture.visitors.size && lecture.script.shift()
    if (text) add(lecture, newMessage(call, { text }, course.clientId))
    else clearInterval(timer)
  }, PAUSE)
  timer.unref()
}

/** The room of a lesson, for those who are in it. */
export function openRoom(call: Call, socket: WebSocket) {
  const course = courseAt(call)
  if (!mayEnter(call, course)) return socket.close()
  const lecture = lectureOf(call, course)
  const visitor = { call, socket }
  if (!lecture.visitors.size) teach(call, course, lecture)
  lecture.visitors.add(visitor)
  socket.onclose = () => lecture.visitors.delete(visitor)
  socket.onmessage = ({ data }) => {
    try {
      const command: Command = JSON.parse(String(data))
      if (command.heartBeat) return socket.send('{"heartBeat":"pong"}')
      if (command.operate === 'turnpage') send(socket, turnPage(call, lecture, command))
      else obey(call, course, lecture, command)
    } catch (error) {
      if (error instanceof Refusal) {
        return socket.send(JSON.stringify({ code: error.code, msg: error.message, data: null }))
      }
      // Thrown here, it would end the service for all.
      console.error(error)
      socket.close()
    }
  }
  send(socket, news(call, lecture, lecture.messages.slice(0, FIRST_PAGE)))
}
