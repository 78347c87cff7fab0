import type { TeacherMessage } from '@/view/pages/room/messageList'
import type { Call } from '../../call'
import { ownState } from '../../ownState'
import { scene } from '../../pictures/addresses'
import type { Course } from '../../records'
import { isEnrolled } from '../../shared/courses'
import { has } from '../../shared/marks'
import { authorOf } from '../../shared/rows'
import { isStaff } from '../../shared/staff'
import { hoursAgo } from '../../shared/time'
import { talkOf } from './talks'

/** What teachers and assistants have posted in a lesson, oldest first. */
export type Message = Required<Pick<TeacherMessage, 'clientId' | 'createTime' | 'text' | 'textType'>> &
  Pick<TeacherMessage, 'thumbnail' | 'studentClientName' | 'studentText' | 'studentMessage'> & {
    educationCourseTeacherMessageId: number
    educationCourseStudentMessageId: number
  }

export interface Lecture {
  messages: Message[]
  /** Who is in the room, each by an own connection. */
  visitors: Set<{ call: Call; socket: WebSocket }>
  /** What the sample teacher is still going to say. */
  script: string[]
}

/** The sample video; its sound serves as a voice message. */
export const VIDEO = '/video1/standard.webm'

const FIRST_ID = 12_001
const QUESTION = 2

const lectures = ownState(() => new Map<number, Lecture>())

export function lectureOf(call: Pick<Call, 'state'>, course: Course) {
  const { courseId, clientId, picture } = course
  const held = lectures(call).get(courseId)
  if (held) return held

  const lecture: Lecture = { messages: [], visitors: new Set(), script: [] }
  lectures(call).set(courseId, lecture)
  // Only sample lessons have sample pictures. Members begin their own lessons themselves.
  if (!picture) return lecture

  const { beginning, question, answer, rest } = talkOf(course)
  let id = FIRST_ID + (courseId % 10) * 20
  const message = (textType: number, text: string, more: Partial<Message> = {}): Message => ({
    educationCourseTeacherMessageId: id++,
    educationCourseStudentMessageId: 0,
    clientId,
    textType,
    text,
    createTime: hoursAgo(0.4),
    ...more,
  })
  lecture.messages = [
    ...beginning.map((text) => message(1, text)),
    message(3, scene(picture, courseId, 600, 600)),
    message(4, VIDEO),
    message(1, answer, {
      educationCourseStudentMessageId: 1,
      studentClientName: '烘焙新手小满',
      studentText: question,
      studentMessage: { type: QUESTION },
    }),
    message(2, VIDEO, { thumbnail: scene(picture, courseId + 1, 750, 420) }),
  ]
  lecture.script = [...rest]
  return lecture
}

export const mayEnter = (call: Call, course: Course) => !!isEnrolled(call, course) || isStaff(call, course)

/** A message as one visitor gets it. */
export const messageRow = (call: Call, message: Message): TeacherMessage => {
  const { clientName, clientImage } = authorOf(call, message.clientId)
  const state = has(call, 'room/heard', message.educationCourseTeacherMessageId)
  return { ...message, clientName, clientImage, messageClient: { state } }
}
