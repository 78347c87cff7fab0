import { getCourseLink } from '@/components/content/getCourseLink'
import { type ApiCall, RequestError } from '../apiCall'
import { getSceneUrl } from '../pictures/pictureUrls'
import { type Content, type Course, contentTypes } from '../records'
import type { State } from '../state'
import { createMemberStateGetter } from '../stateGetters'
import { addToHistory } from './history'
import { getContents } from './lookup'
import { hasMark, setMark } from './marks'
import { getAuthorFields } from './rows'

/** The `ownerType` of live lessons, which have their own pages in the app. */
export const LIVE_LESSON_OWNER_TYPE = 1
/** The `ownerType` of videos in the beginner guide. */
export const GUIDE_VIDEO_OWNER_TYPE = 3

/** Videos of the beginner guide are stored as courses. A member's favorites list them with the articles. */
export const isGuideVideo = (content: Content): content is Course =>
  content.type === contentTypes.course && content.ownerType === GUIDE_VIDEO_OWNER_TYPE

/** Some screens send the `contentId` of a course and others its `courseId`, so both are accepted. */
export function getRequestedCourse(call: ApiCall, name = 'educationCourseId') {
  const id = call.number(name)
  const course = getContents(call, contentTypes.course).find(({ courseId, contentId }) =>
    [courseId, contentId].includes(id),
  )
  if (!course) throw new RequestError('课程不存在或已下架')
  return course
}

export function visitRequestedCourse(call: ApiCall) {
  const course = getRequestedCourse(call)
  addToHistory(call, course.contentId)
  return course
}

/** All courses except the videos of the beginner guide, which have their own lists. */
export const getSchoolCourses = (call: { state: State }) =>
  getContents(call, contentTypes.course).filter(({ ownerType }) => ownerType !== GUIDE_VIDEO_OWNER_TYPE)

/**
 * Returns all courses that somebody has joined, except lessons that belong to a live series: the series is recommended
 * instead of them.
 */
export function getRecommendableCourses(call: { state: State }) {
  const courses = getSchoolCourses(call)
  const inSeries = new Set(
    courses.flatMap(({ ownerType, seriesCourseIds = [] }) =>
      ownerType === LIVE_LESSON_OWNER_TYPE ? seriesCourseIds : [],
    ),
  )
  return courses.filter(({ buyNum, courseId }) => buyNum > 0 && !inSeries.has(courseId))
}

export const getCoursePageLink = ({ courseId, ownerType, courseType }: Course) =>
  getCourseLink({ educationCourseId: courseId, ownerType, type: courseType })

export function getCoursesById(call: { state: State }, ids: number[]) {
  const courses = getContents(call, contentTypes.course)
  return ids.flatMap((id) => courses.find(({ courseId }) => courseId === id) ?? [])
}

/** Whether everybody can watch the first video of this paid course. */
export const hasTrial = ({ price, courseId }: Pick<Course, 'price' | 'courseId'>) => price > 0 && courseId % 2 === 0

export const getSeriesCourses = (call: { state: State }, { seriesCourseIds = [] }: Course) =>
  getCoursesById(call, seriesCourseIds)

export function toCourseRow(call: ApiCall, course: Course) {
  const { contentId, courseId, clientId } = course
  const { clientName, clientImage } = getAuthorFields(call, clientId)
  return {
    contentId,
    educationCourseId: courseId,
    ownerType: course.ownerType,
    type: course.courseType,
    title: course.title,
    summary: course.summary,
    image: course.coverImage,
    coverImage: course.coverImage,
    images: [course.image],
    verticalImages: [getSceneUrl(course.picture ?? ['cookie'], contentId, 656, 900)],
    buyNum: course.buyNum,
    hasTrySeeVideo: hasTrial(course),
    clientId,
    clientName,
    clientImage,
    teacherName: clientName,
    teacherImage: clientImage,
  }
}

/** Returns 1 if the current user has bought or joined the course, otherwise 0. */
export const isEnrolled = (call: ApiCall, { courseId }: Course) => hasMark(call, 'enrol', courseId)

export const getOwnedSeriesCourses = (call: ApiCall, series: Course) =>
  getSeriesCourses(call, series).filter((part) => part.price && isEnrolled(call, part))

/** A series costs less if the user already owns some of its courses. */
export function getPriceForUser(call: ApiCall, course: Course) {
  if (isEnrolled(call, course)) return course.price
  return Math.max(0, course.price - getOwnedSeriesCourses(call, course).reduce((sum, { price }) => sum + price, 0))
}

export function getRequestedEnrolledCourse(call: ApiCall, name?: string) {
  call.requireLogin()
  const course = getRequestedCourse(call, name)
  if (!isEnrolled(call, course)) throw new RequestError('报名后才能使用')
  return course
}

/** What a member has paid for each course, by `courseId`. 0 for courses that were included in a series. */
export const getPaidPrices = createMemberStateGetter(() => new Map<number, number>())

/**
 * Enrolls a member in a course and, if it's a series, in all its courses. Does nothing if the member is already
 * enrolled, since a payment can be confirmed more than once.
 */
export function enroll({ state, member }: Pick<ApiCall, 'state' | 'member'>, course: Course, paid = 0, time?: string) {
  if (hasMark({ state, visitor: member }, 'enrol', course.courseId)) return
  setMark({ state, member }, 'enrol', course.courseId, true, time)
  getPaidPrices({ state, member }).set(course.courseId, paid)
  course.buyNum++
  for (const part of getSeriesCourses({ state }, course)) enroll({ state, member }, part, 0, time)
}
