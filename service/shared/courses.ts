import { type Call, Refusal } from '../call'
import { type Course, kinds } from '../records'
import { contentsOf } from './lookup'
import { has, setMark } from './marks'
import { authorOf } from './rows'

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

/** A course as a row of a list. */
export function courseItem(call: Call, { contentId, courseId, clientId, ...course }: Course) {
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
    verticalImages: [course.image],
    buyNum: course.buyNum,
    ...{ clientId, clientName, clientImage },
    teacherName: clientName,
    teacherImage: clientImage,
  }
}

/** 1 when the visitor has bought the course or joined it. */
export const isEnrolled = (call: Call, { courseId }: Course) => has(call, 'enrol', courseId)

/** Opens the course to a member, once: a payment that comes twice changes nothing. */
export function enrol({ state, member }: Pick<Call, 'state' | 'member'>, course: Course) {
  if (has({ state, visitor: member }, 'enrol', course.courseId)) return
  setMark({ state, member }, 'enrol', course.courseId, true)
  course.buyNum++
}
