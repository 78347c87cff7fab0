import type { LiveLesson } from '@/view/shared/liveLesson'
import type { Answers, Call } from '../../call'
import { ownState } from '../../ownState'
import type { Course } from '../../records'
import { courseAt, courseItem, isEnrolled } from '../../shared/courses'
import { has } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'

/** What a live lesson has beside what every course has. */
export interface LessonDetails {
  /** 1 to come, 2 live now, 3 over. */
  state: number
  /** 1 free, 2 with a password, 3 for sale. */
  liveType: number
  code: string
  beginTime: string
  educationDegreeId: number
  /** 1 while all students are muted, 2 when not. */
  isForbid: number
  /** The teacher's own words for shares. */
  shareTitle: string
  shareDescription: string
  shareImage: string
  card: string
  cardSummary: string
  forPeople: string
  kitchenware: string
  material: string
}

export const degrees = ['入门', '进阶', '专业'].map((title, i) => ({ educationDegreeId: i + 1, title }))

const coming: LessonDetails = {
  state: 1,
  liveType: 1,
  code: '',
  beginTime: '',
  educationDegreeId: 1,
  isForbid: 2,
  shareTitle: '',
  shareDescription: '',
  shareImage: '',
  card: '',
  cardSummary: '面包师，开过三家店',
  forPeople: '喜欢动手的你',
  kitchenware: '烤箱、厨房秤、打蛋器',
  material: '高筋面粉、黄油、鸡蛋',
}

/** By `courseId`: one lesson is live, one begins tomorrow, one is over. */
const sampleDetails = () =>
  new Map<number, LessonDetails>([
    [8503, { ...coming, state: 2, beginTime: hoursAgo(0.5) }],
    [8509, { ...coming, liveType: 2, code: 'basque', beginTime: hoursAgo(-24), educationDegreeId: 2 }],
    [8515, { ...coming, state: 3, liveType: 3, beginTime: hoursAgo(72), educationDegreeId: 3 }],
  ])

const lessons = ownState(sampleDetails)

/** What is particular to a live lesson. Any other course counts as one that is still to come. */
export function detailsOf(call: Call, { courseId }: Course) {
  const details = lessons(call).get(courseId) ?? { ...coming, beginTime: hoursAgo(-48) }
  lessons(call).set(courseId, details)
  return details
}

/** The whole lesson. Its password is for its teacher alone. */
export function lessonRecord(call: Call, course: Course) {
  const { code, ...details } = detailsOf(call, course)
  const isOwner = call.visitor?.clientId === course.clientId
  const lesson = {
    ...courseItem(call, course),
    ...details,
    code: isOwner ? code : '',
    degreeTitle: degrees.find(({ educationDegreeId }) => educationDegreeId === details.educationDegreeId)?.title ?? '',
    /** Its messages come one after the other. */
    liveForm: 2,
    price: course.price,
    originPrice: course.price,
    isFollow: has(call, 'follow', course.clientId),
    isAutoPlay: 1,
    isWatching: 2,
    courseClient: { isApply: isEnrolled(call, course), isLimit: false, isAdmin: isOwner },
    coverSummary: course.summary,
    description: '',
  }
  return lesson satisfies LiveLesson
}

export const lessonAnswers: Answers = {
  'GET /degree/getAll': () => degrees,
  'GET /course/get': (call) => lessonRecord(call, courseAt(call)),
}
