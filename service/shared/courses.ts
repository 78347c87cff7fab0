import { courseLink } from '@/components/content/courseLink'
import { type Call, Refusal } from '../call'
import { memberState } from '../ownState'
import { scene } from '../pictures/addresses'
import { type Content, type Course, kinds } from '../records'
import type { State } from '../state'
import { noteVisit } from './history'
import { contentsOf } from './lookup'
import { has, setMark } from './marks'
import { authorOf } from './rows'

/** The `ownerType` of live lessons. Their pages are others than those of video courses. */
export const LIVE = 1
/** That of the beginner guide's videos. */
export const GUIDE = 3

/** A video of the beginner guide, which members collect among the articles. */
export const isGuide = (content: Content): content is Course =>
  content.type === kinds.course && content.ownerType === GUIDE

/**
 * The course that an argument names, live lessons among them. Lists of mixed content link to a course by its
 * `contentId`, all others by its `courseId`.
 */
export function courseAt(call: Call, name = 'educationCourseId') {
  const id = call.number(name)
  const course = contentsOf(call, kinds.course).find(({ courseId, contentId }) => [courseId, contentId].includes(id))
  if (!course) throw new Refusal('课程不存在或已下架')
  return course
}

/** The same for a page of the course, which stands first in the visitor's history from now on. */
export function openCourse(call: Call) {
  const course = courseAt(call)
  noteVisit(call, course.contentId)
  return course
}

/** What the school teaches. The videos of the guide are in lists of their own. */
export const schoolCourses = (call: { state: State }) =>
  contentsOf(call, kinds.course).filter(({ ownerType }) => ownerType !== GUIDE)

/** Where an entry leads that the service links itself. */
export const linkTo = ({ courseId, ownerType, courseType }: Course) =>
  courseLink({ educationCourseId: courseId, ownerType, type: courseType })

/** The courses with these ids, in this order. */
export function coursesAt(call: { state: State }, ids: number[]) {
  const courses = contentsOf(call, kinds.course)
  return ids.flatMap((id) => courses.find(({ courseId }) => courseId === id) ?? [])
}

/** Everybody may see the beginning of some of the courses that cost something. */
export const hasTrial = ({ price, courseId }: Pick<Course, 'price' | 'courseId'>) => price > 0 && courseId % 2 === 0

/** The courses of a series, in its order. */
export const partsOf = (call: { state: State }, { parts = [] }: Course) => coursesAt(call, parts)

/** A course as a row of a list. */
export function courseItem(call: Call, course: Course) {
  const { contentId, courseId, clientId } = course
  const { clientName, clientImage } = authorOf(call, clientId)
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
    verticalImages: [scene(course.picture ?? ['cookie'], contentId, 656, 900)],
    buyNum: course.buyNum,
    hasTrySeeVideo: hasTrial(course),
    clientId,
    clientName,
    clientImage,
    teacherName: clientName,
    teacherImage: clientImage,
  }
}

/** 1 when the visitor has bought the course or joined it. */
export const isEnrolled = (call: Call, { courseId }: Course) => has(call, 'enrol', courseId)

/** What the visitor has bought of a series, which makes it cheaper. */
export const ownedPartsOf = (call: Call, series: Course) =>
  partsOf(call, series).filter((part) => part.price && isEnrolled(call, part))

/** What the visitor has to pay. What they own has its full price, as everybody sees it. */
export function priceFor(call: Call, course: Course) {
  if (isEnrolled(call, course)) return course.price
  return Math.max(0, course.price - ownedPartsOf(call, course).reduce((sum, { price }) => sum + price, 0))
}

/** The course that an argument names, for what only its students may do. */
export function ownCourseAt(call: Call, name?: string) {
  call.requireLogin()
  const course = courseAt(call, name)
  if (!isEnrolled(call, course)) throw new Refusal('报名后才能使用')
  return course
}

/** What a member has paid for each course, by `courseId`. Those that came with a series have cost nothing more. */
export const payments = memberState(() => new Map<number, number>())

/** Opens the course, or all of a series, to a member, once: a payment that comes twice changes nothing. */
export function enrol({ state, member }: Pick<Call, 'state' | 'member'>, course: Course, paid = 0, time?: string) {
  if (has({ state, visitor: member }, 'enrol', course.courseId)) return
  setMark({ state, member }, 'enrol', course.courseId, true, time)
  payments({ state, member }).set(course.courseId, paid)
  course.buyNum++
  for (const part of partsOf({ state }, course)) enrol({ state, member }, part, 0, time)
}
