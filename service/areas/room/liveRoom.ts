import { studentMessageTypes, type TeacherMessage, textTypes } from '@/view/pages/room/messageList'
import type { ApiCall } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Course } from '../../records'
import { isEnrolled } from '../../shared/courses'
import { hasMark } from '../../shared/marks'
import { getAuthorFields } from '../../shared/rows'
import { isStaff } from '../../shared/staff'
import { formatHoursAgo } from '../../shared/time'
import { createStateGetter } from '../../stateGetters'
import { getSampleLecture } from './sampleLectures'

/** A message that the teacher or an assistant has posted in the live room. */
export type Message = Required<Pick<TeacherMessage, 'clientId' | 'createTime' | 'text' | 'textType'>> &
  Pick<TeacherMessage, 'thumbnail' | 'studentClientName' | 'studentText' | 'studentMessage'> & {
    educationCourseTeacherMessageId: number
    educationCourseStudentMessageId: number
  }

export interface LiveRoom {
  messages: Message[]
  /** The users in the room, one entry for each websocket connection. */
  connections: Set<{ call: ApiCall; socket: WebSocket }>
  /** Messages that the simulated teacher is going to post, in order. */
  upcomingMessages: string[]
  /** Timer that posts the `upcomingMessages`, one at a time. */
  teacherTimer?: NodeJS.Timeout
}

/** Path of the sample video. Sample voice messages play its sound. */
export const SAMPLE_VIDEO_URL = '/video1/standard.webm'

const FIRST_MESSAGE_ID = 12_001

const getLiveRooms = createStateGetter(() => new Map<number, LiveRoom>())

export function getLiveRoom(call: Pick<ApiCall, 'state'>, course: Course) {
  const { courseId, clientId, picture } = course
  const existingRoom = getLiveRooms(call).get(courseId)
  if (existingRoom) return existingRoom

  const room: LiveRoom = { messages: [], connections: new Set(), upcomingMessages: [] }
  getLiveRooms(call).set(courseId, room)
  // Only sample lessons have a `picture`. Lessons that members create in the app start without messages.
  if (!picture) return room

  const { postedMessages, question, answer, upcomingMessages } = getSampleLecture(course)
  const firstId = FIRST_MESSAGE_ID + (courseId % 10) * 20
  let id = firstId
  const message = (textType: number, text: string, more: Partial<Message> = {}): Message => ({
    educationCourseTeacherMessageId: id++,
    educationCourseStudentMessageId: 0,
    clientId,
    textType,
    text,
    // The messages are about two minutes apart.
    createTime: formatHoursAgo(0.4 - 0.04 * (id - firstId)),
    ...more,
  })
  room.messages = [
    ...postedMessages.map((text) => message(textTypes.text, text)),
    message(textTypes.picture, getSceneUrl(picture, courseId, 600, 600)),
    message(textTypes.voice, SAMPLE_VIDEO_URL),
    message(textTypes.text, answer, {
      educationCourseStudentMessageId: 1,
      studentClientName: '烘焙新手小满',
      studentText: question,
      studentMessage: { type: studentMessageTypes.question },
    }),
    message(textTypes.video, SAMPLE_VIDEO_URL, { thumbnail: getSceneUrl(picture, courseId + 1, 750, 420) }),
  ]
  room.upcomingMessages = [...upcomingMessages]
  return room
}

export const canEnterRoom = (call: ApiCall, course: Course) => !!isEnrolled(call, course) || isStaff(call, course)

/** `messageClient` says whether the user has played the voice message. */
export const toMessageRow = (call: ApiCall, message: Message): TeacherMessage => {
  const { clientName, clientImage } = getAuthorFields(call, message.clientId)
  const state = hasMark(call, 'room/heard', message.educationCourseTeacherMessageId)
  return { ...message, clientName, clientImage, messageClient: { state } }
}
