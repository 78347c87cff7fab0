import { createPageMapper } from '@/components/content/contentItem'
import { EducationCourseTypeEnum, EducationOwnerTypeEnum } from '@/components/content/educationCodes'
import { getCourseLink } from '@/components/content/getCourseLink'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'
import type { Immutable } from '@/core/util/immutable'

/** A course that the user has enrolled in. */
interface AppliedCourse {
  educationCourseId: number
  ownerType?: number
  type: number
  image?: string
  /** Cover images of the courses in a series. */
  images?: string[]
  title: string
}

/** The tabs of the page that lists the user's courses: all of them, or only those with homework to hand in. */
export type CourseTabKey = 'normal' | 'unsubmited'

/**
 * Returns the links for a row in the list of the user's courses: `link` opens the course, `otherLink` is for the second
 * button, which is hidden if `otherLink` is empty.
 */
export function getLinks(course: AppliedCourse, tab: CourseTabKey) {
  const { educationCourseId: id, type } = course
  const link = getCourseLink(course)
  switch (course.ownerType || EducationOwnerTypeEnum.MINI_PROGRAM) {
    case EducationOwnerTypeEnum.APP:
      return { link, otherLink: '' }
    case EducationOwnerTypeEnum.MINI_PROGRAM:
      if (tab === 'unsubmited') return { link, otherLink: `/dishEdit?contentId=${id}` }
      return { link, otherLink: type === EducationCourseTypeEnum.SERIES ? link : `/learn?contentId=${id}` }
    default:
      // A video of the beginner guide. Users can't enroll in these, so the server shouldn't return any.
      return { link: '', otherLink: '' }
  }
}

const toAppliedCourseRow = (tab: CourseTabKey) => (course: AppliedCourse) => ({
  ...course,
  ...getLinks(course, tab),
  key: course.educationCourseId,
  tab,
  isSeries:
    tab === 'normal' &&
    course.ownerType === EducationOwnerTypeEnum.MINI_PROGRAM &&
    course.type === EducationCourseTypeEnum.SERIES,
})

export type CourseRow = Immutable<ReturnType<ReturnType<typeof toAppliedCourseRow>>>

const createCourseList = (owner: ListOwner, path: string, tab: CourseTabKey) =>
  new PageHelper(owner, path, createPageMapper(toAppliedCourseRow(tab)))

const getSharedCourseLists = createSharedStateGetter((owner) => ({
  normal: createCourseList(owner, '/live/getApplyCourse', 'normal'),
  unsubmited: createCourseList(owner, '/education/getUnsubmittedWork', 'unsubmited'),
}))

/**
 * The courses that the user has enrolled in. The lists stay in memory when the page closes, so that they're shown
 * immediately when it's opened again.
 */
export const appliedCoursesModel = Models.createClass({
  lists: declareField<ReturnType<typeof getSharedCourseLists>>(),

  initialize() {
    this.lists = getSharedCourseLists(this)
  },
  fetch() {
    this.lists.normal.fetch()
    this.lists.unsubmited.fetch()
  },
})
