import { EducationCourseLiveTypeEnum, EducationCourseStateEnum } from '@/components/content/educationCodes'
import type { LiveLesson, LiveLessonCard } from '@/view/shared/liveLesson'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getBannerUrl, getQrCodeUrl } from '../../pictures/pictureUrls'
import type { Course } from '../../records'
import {
  enroll,
  getPriceForUser,
  getRecommendableCourses,
  getRequestedCourse,
  getSeriesCourses,
  isEnrolled,
  LIVE_LESSON_OWNER_TYPE,
  toCourseRow,
  visitRequestedCourse,
} from '../../shared/courses'
import { shuffle } from '../../shared/lookup'
import { hasMark } from '../../shared/marks'
import { isStaff } from '../../shared/staff'
import { formatHoursAgo, formatTodayAt } from '../../shared/time'
import { createStateGetter } from '../../stateGetters'
import { createDetailOverrides } from './sampleLessons'

/** Fields that only live lessons have, in addition to those of every course. */
export interface LessonDetails {
  /** 1 not started, 2 live now, 3 over. */
  state: number
  /** 1 free, 2 password required, 3 paid. */
  liveType: number
  code: string
  /** Maximum number of students; 0 for no limit. */
  limitNum: number
  beginTime: string
  educationDegreeId: number
  /** 1 if all students are muted, otherwise 2. */
  isForbid: number
  shareTitle: string
  shareDescription: string
  shareImage: string
  /** Pictures at the top of the lesson's page. If empty, the page shows the course's cover. */
  images: string[]
  card: string
  cardSummary: string
  forPeople: string
  kitchenware: string
  material: string
}

const { PUBLIC, ENCRYPTION } = EducationCourseLiveTypeEnum
const { LIVE_BEFORE, LIVEING, LIVE_AFTER } = EducationCourseStateEnum

const lessonLevels = ['入门', '进阶', '专业'].map((title, i) => ({ educationDegreeId: i + 1, title }))

const defaultDetails: LessonDetails = {
  state: LIVE_BEFORE,
  liveType: PUBLIC,
  code: '',
  limitNum: 0,
  beginTime: '',
  educationDegreeId: 1,
  isForbid: 2,
  shareTitle: '',
  shareDescription: '',
  shareImage: '',
  images: [],
  card: getBannerUrl('你的老师', '面包师，开过三家店', ['cupcake', 'hot-beverage'], 750, 420),
  cardSummary: '面包师，开过三家店',
  forPeople: '喜欢动手的你',
  kitchenware: '烤箱、厨房秤、打蛋器',
  material: '高筋面粉、黄油、鸡蛋',
}

/** Returns the start of the current hour plus this many hours, rounded up. */
const formatHourIn = (hours: number) => formatTodayAt(new Date().getHours() + Math.ceil(hours))

/** Returns 8 p.m. on the day that is this many hours away. */
const formatEveningIn = (hours: number) => formatTodayAt(24 * Math.floor(hours / 24) + 20)

const createSampleDetails = () =>
  new Map<number, LessonDetails>([
    // This lesson's summary says that it starts at 8 p.m.
    [8503, { ...defaultDetails, beginTime: formatTodayAt(20), educationDegreeId: 2 }],
    [
      8509,
      {
        ...defaultDetails,
        liveType: ENCRYPTION,
        code: 'basque',
        beginTime: formatTodayAt(24 + 19),
        educationDegreeId: 2,
      },
    ],
    [8515, { ...defaultDetails, state: LIVE_AFTER, beginTime: formatHoursAgo(72), educationDegreeId: 3 }],
    ...createDetailOverrides().map(({ courseId, beginsIn, details }): [number, LessonDetails] => [
      courseId,
      {
        ...defaultDetails,
        beginTime: beginsIn < 24 ? formatHourIn(beginsIn) : formatEveningIn(beginsIn),
        ...details,
      },
    ]),
  ])

const getAllDetails = createStateGetter(createSampleDetails)

/**
 * Returns the details of a live lesson, with its current `state`. Lessons run from their `beginTime` until the teacher
 * ends them; a series itself never runs. Courses that aren't live lessons get default details.
 */
export function getLessonDetails(call: ApiCall, { courseId, seriesCourseIds }: Course) {
  const details = getAllDetails(call).get(courseId) ?? { ...defaultDetails, beginTime: formatHoursAgo(-48) }
  if (details.state !== LIVE_AFTER)
    details.state = !seriesCourseIds && details.beginTime <= formatHoursAgo(0) ? LIVEING : LIVE_BEFORE
  getAllDetails(call).set(courseId, details)
  return details
}

const getLevelTitle = (id: number) =>
  lessonLevels.find(({ educationDegreeId }) => educationDegreeId === id)?.title ?? ''

export function toLessonCard(call: ApiCall, course: Course): LiveLessonCard {
  const { courseId: educationCourseId, title, coverImage: image, buyNum } = course
  const { beginTime, state, liveType, educationDegreeId } = getLessonDetails(call, course)
  return {
    educationCourseId,
    title,
    image,
    buyNum,
    beginTime,
    state,
    liveType,
    degreeTitle: getLevelTitle(educationDegreeId),
  }
}

/** `code` is the lesson's password, which only the teacher gets. */
function toLessonRecord(call: ApiCall, course: Course) {
  const { code, images, ...details } = getLessonDetails(call, course)
  const isOwner = call.visitor?.clientId === course.clientId
  const lesson = {
    ...toCourseRow(call, course),
    ...details,
    images: images.length ? images : [course.coverImage],
    code: isOwner ? code : '',
    degreeTitle: getLevelTitle(details.educationDegreeId),
    /** 1 for a lesson in one piece, 2 for a lesson that is divided into sections. */
    liveForm: 2,
    // Teachers edit this price in a form, so they get the full price. Other users pay less for a series if they already
    // own some of its lessons.
    price: isOwner ? course.price : getPriceForUser(call, course),
    originPrice: course.price,
    isFollow: hasMark(call, 'follow', course.clientId),
    isAutoPlay: 1,
    isWatching: 2,
    courseClient: { isApply: isEnrolled(call, course), isLimit: details.limitNum > 0, isAdmin: isStaff(call, course) },
    coverSummary: course.summary,
    qrCode: getQrCodeUrl(course.courseId),
    inviteCard: '',
    description: '',
  }
  return lesson satisfies LiveLesson
}

export function getRequestedOwnLesson(call: ApiCall) {
  const { member } = call
  const course = getRequestedCourse(call)
  if (course.clientId !== member.clientId) throw new RequestError('只能修改自己的课程')
  return course
}

/**
 * Whether the request contains the lesson's password, or the lesson has none. Check this in every handler that enrolls
 * users.
 */
export function isLessonPasswordCorrect(call: ApiCall, course: Course) {
  const { liveType, code } = getLessonDetails(call, course)
  return liveType !== ENCRYPTION || call.text('code').toLowerCase() === code.toLowerCase()
}

export function joinFreeCourse(call: ApiCall) {
  call.requireLogin()
  const course = getRequestedCourse(call)
  if (isEnrolled(call, course)) return
  const { limitNum } = getLessonDetails(call, course)
  if (getPriceForUser(call, course)) throw new RequestError('该课程需要购买')
  if (!isLessonPasswordCorrect(call, course)) throw new RequestError('密码错误')
  if (limitNum && course.buyNum >= limitNum) throw new RequestError('该课程名额已满')
  enroll(call, course)
}

export const lessonHandlers: RequestHandlers = {
  'GET /degree/getAll': () => lessonLevels,
  'GET /course/get': (call) => toLessonRecord(call, visitRequestedCourse(call)),
  'GET /course/getSeriesCourse': (call) =>
    call.paginate(getSeriesCourses(call, getRequestedCourse(call)), (course) => toLessonCard(call, course)),
  'GET /course/randCourseRecommend': (call) => {
    const courses = getRecommendableCourses(call).filter(
      ({ ownerType, courseType }) => ownerType === LIVE_LESSON_OWNER_TYPE && courseType === 1,
    )
    return shuffle(courses)
      .slice(0, 4)
      .map((course) => toLessonCard(call, course))
  },

  'POST /course/apply': (call) => {
    joinFreeCourse(call)
    return { isApply: 1, isWatching: 2, isAutoPlay: 1 }
  },
  'POST /account/modPhone': (call) => {
    const [{ member, state }, phone] = [call, call.text('phone')]
    if (!/^1\d{10}$/.test(phone)) throw new RequestError('请输入正确的手机号')
    if ([...state.members.values()].some((one) => one !== member && one.phone === phone))
      throw new RequestError('该手机号已被使用')
    member.phone = phone
  },
  'POST /course/finish': (call) => {
    getLessonDetails(call, getRequestedOwnLesson(call)).state = LIVE_AFTER
  },
  'POST /course/del': (call) => {
    const { contentId, buyNum } = getRequestedOwnLesson(call)
    if (buyNum) throw new RequestError('已有用户报名，不能删除课程')
    call.state.contents.delete(contentId)
  },
}
