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

const beginning = [
  '大家好，欢迎来到直播间！今天我们做一只不塌的戚风。',
  '先把鸡蛋分开，蛋白盆里不能有一滴水和油。',
  '牛奶和玉米油搅到看不见油花，再筛低筋面粉，画 Z 字拌匀。',
  '蛋黄糊要像丝带一样落下来，太干就再加一小勺牛奶。',
]

const rest = [
  '蛋白打到鱼眼泡，加第一次糖。',
  '纹路出来以后转低速，把大气泡打碎。',
  '提起打蛋头，尖角直立，就是干性发泡。',
  '先取三分之一拌匀，再倒回去翻拌，动作要轻。',
  '倒进模具，震两下，150 度烤 50 分钟。',
  '出炉马上倒扣，凉透再脱模。今天就到这里，记得交作业哦！',
]

const lectures = ownState(() => new Map<number, Lecture>())

export function lectureOf(call: Pick<Call, 'state'>, { courseId, clientId, picture }: Course) {
  const held = lectures(call).get(courseId)
  if (held) return held

  const lecture: Lecture = { messages: [], visitors: new Set(), script: [] }
  lectures(call).set(courseId, lecture)
  // Only sample lessons have sample pictures. Members begin their own lessons themselves.
  if (!picture) return lecture

  let id = FIRST_ID + (courseId % 10) * 20
  const message = (textType: number, text: string, more: Partial<Message> = {}): Message => ({
    ...{ educationCourseTeacherMessageId: id++, educationCourseStudentMessageId: 0 },
    ...{ clientId, textType, text, createTime: hoursAgo(0.4), ...more },
  })
  lecture.messages = [
    ...beginning.map((text) => message(1, text)),
    message(3, scene(picture, courseId, 600, 600)),
    message(4, VIDEO),
    message(1, '可以，糖减两成，但是不能不放，它能让蛋白更稳定。', {
      educationCourseStudentMessageId: 1,
      studentClientName: '烘焙新手小满',
      studentText: '糖可以少放一点吗？',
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
