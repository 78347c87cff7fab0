import type { LiveLesson, LiveLessonCard } from '@/view/shared/liveLesson'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { qrCode, scene } from '../../pictures/addresses'
import { type Course, kinds } from '../../records'
import { courseAt, courseItem, enrol, isEnrolled, LIVE, openCourse, partsOf, priceFor } from '../../shared/courses'
import { contentsOf, shuffled } from '../../shared/lookup'
import { has } from '../../shared/marks'
import { isStaff } from '../../shared/staff'
import { hoursAgo, todayAt } from '../../shared/time'
import { plannedDetails } from './sampleLessons'

/** What a live lesson has beside what every course has. */
export interface LessonDetails {
  /** 1 to come, 2 live now, 3 over. */
  state: number
  /** 1 free, 2 with a password, 3 for sale. */
  liveType: number
  code: string
  /** How many students it takes; 0 for any number. */
  limitNum: number
  beginTime: string
  educationDegreeId: number
  /** 1 while all students are muted, 2 when not. */
  isForbid: number
  /** The teacher's own words for shares. */
  shareTitle: string
  shareDescription: string
  shareImage: string
  /** None: the course's cover. */
  images: string[]
  card: string
  cardSummary: string
  forPeople: string
  kitchenware: string
  material: string
}

const PASSWORD = 2
const [COMING, RUNNING, OVER] = [1, 2, 3]

const degrees = ['入门', '进阶', '专业'].map((title, i) => ({ educationDegreeId: i + 1, title }))

const coming: LessonDetails = {
  state: COMING,
  liveType: 1,
  code: '',
  limitNum: 0,
  beginTime: '',
  educationDegreeId: 1,
  isForbid: 2,
  shareTitle: '',
  shareDescription: '',
  shareImage: '',
  images: [],
  card: scene(['cupcake', 'hot-beverage', 'blossom'], 7, 750, 420),
  cardSummary: '面包师，开过三家店',
  forPeople: '喜欢动手的你',
  kitchenware: '烤箱、厨房秤、打蛋器',
  material: '高筋面粉、黄油、鸡蛋',
}

/** By `courseId`. */
const sampleDetails = () =>
  new Map<number, LessonDetails>([
    // It says that it begins at eight.
    [8503, { ...coming, beginTime: todayAt(20) }],
    [8509, { ...coming, liveType: PASSWORD, code: 'basque', beginTime: hoursAgo(-24), educationDegreeId: 2 }],
    [8515, { ...coming, state: OVER, beginTime: hoursAgo(72), educationDegreeId: 3 }],
    ...plannedDetails().map(({ courseId, beginsIn, details }): [number, LessonDetails] => [
      courseId,
      { ...coming, beginTime: hoursAgo(-beginsIn), ...details },
    ]),
  ])

const lessons = ownState(sampleDetails)

/**
 * What is particular to a live lesson. It begins at its time, and ends when its teacher says so; a series only has
 * lessons that do. Any other course counts as one that is still to come.
 */
export function detailsOf(call: Call, { courseId, parts }: Course) {
  const details = lessons(call).get(courseId) ?? { ...coming, beginTime: hoursAgo(-48) }
  if (details.state !== OVER) details.state = !parts && details.beginTime <= hoursAgo(0) ? RUNNING : COMING
  lessons(call).set(courseId, details)
  return details
}

const degreeTitle = (id: number) => degrees.find(({ educationDegreeId }) => educationDegreeId === id)?.title ?? ''

/** A lesson as a row of a list. */
export function lessonCard(call: Call, course: Course): LiveLessonCard {
  const { courseId: educationCourseId, title, coverImage: image, buyNum } = course
  const { beginTime, state, liveType, educationDegreeId } = detailsOf(call, course)
  return {
    educationCourseId,
    title,
    image,
    buyNum,
    beginTime,
    state,
    liveType,
    degreeTitle: degreeTitle(educationDegreeId),
  }
}

/** The whole lesson or series. Its password is for its teacher alone. */
function lessonRecord(call: Call, course: Course) {
  const { code, images, ...details } = detailsOf(call, course)
  const isOwner = call.visitor?.clientId === course.clientId
  const lesson = {
    ...courseItem(call, course),
    ...details,
    images: images.length ? images : [course.coverImage],
    code: isOwner ? code : '',
    degreeTitle: degreeTitle(details.educationDegreeId),
    /** Its messages come one after the other. */
    liveForm: 2,
    // Its teacher reads the price here to change it.
    price: isOwner ? course.price : priceFor(call, course),
    originPrice: course.price,
    isFollow: has(call, 'follow', course.clientId),
    isAutoPlay: 1,
    isWatching: 2,
    courseClient: { isApply: isEnrolled(call, course), isLimit: details.limitNum > 0, isAdmin: isStaff(call, course) },
    coverSummary: course.summary,
    qrCode: qrCode(course.courseId),
    inviteCard: '',
    description: '',
  }
  return lesson satisfies LiveLesson
}

/** The lesson or series that its teacher changes, ends or deletes. */
export function ownLessonAt(call: Call) {
  const { member } = call
  const course = courseAt(call)
  if (course.clientId !== member.clientId) throw new Refusal('只能修改自己的课程')
  return course
}

/** Whether the visitor may enrol as far as the password goes. Every way into a course asks this. */
export function knowsPassword(call: Call, course: Course) {
  const { liveType, code } = detailsOf(call, course)
  return liveType !== PASSWORD || call.text('code').toLowerCase() === code.toLowerCase()
}

/** Enrols the visitor where nothing has to be paid. */
export function join(call: Call) {
  call.requireLogin()
  const course = courseAt(call)
  if (isEnrolled(call, course)) return
  const { limitNum } = detailsOf(call, course)
  if (priceFor(call, course)) throw new Refusal('该课程需要购买')
  if (!knowsPassword(call, course)) throw new Refusal('密码错误')
  if (limitNum && course.buyNum >= limitNum) throw new Refusal('该课程名额已满')
  enrol(call, course)
}

export const lessonAnswers: Answers = {
  'GET /degree/getAll': () => degrees,
  'GET /course/get': (call) => lessonRecord(call, openCourse(call)),
  'GET /course/getSeriesCourse': (call) =>
    call.page(partsOf(call, courseAt(call)), (course) => lessonCard(call, course)),
  'GET /course/randCourseRecommend': (call) => {
    const courses = contentsOf(call, kinds.course).filter(
      ({ ownerType, courseType }) => ownerType === LIVE && courseType === 1,
    )
    return shuffled(courses)
      .slice(0, 4)
      .map((course) => lessonCard(call, course))
  },

  'POST /course/apply': (call) => {
    join(call)
    return { isApply: 1, isWatching: 2, isAutoPlay: 1 }
  },
  'POST /account/modPhone': (call) => {
    const [{ member, state }, phone] = [call, call.text('phone')]
    if (!/^1\d{10}$/.test(phone)) throw new Refusal('请输入正确的手机号')
    if ([...state.members.values()].some((one) => one !== member && one.phone === phone))
      throw new Refusal('该手机号已被使用')
    member.phone = phone
  },
  'POST /course/finish': (call) => {
    detailsOf(call, ownLessonAt(call)).state = OVER
  },
  'POST /course/del': (call) => {
    const { contentId, buyNum } = ownLessonAt(call)
    if (buyNum) throw new Refusal('已有用户报名，不能删除课程')
    call.state.contents.delete(contentId)
  },
}
