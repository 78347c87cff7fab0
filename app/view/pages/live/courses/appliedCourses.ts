import { pageOf } from '@/components/content/contentItem'
import { courseLink } from '@/components/content/courseLink'
import { EducationCourseTypeEnum, EducationOwnerTypeEnum } from '@/components/content/educationCodes'
import { Models, slot } from '@/core/framework/createClass'
import { lasting } from '@/core/list/lasting'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import type { Immutable } from '@/core/util/immutable'

/** A course that the user has enrolled in. */
interface AppliedCourse {
  educationCourseId: number
  ownerType?: number
  type: number
  image?: string
  /** Of a series: the covers of its courses. */
  images?: string[]
  title: string
}

/** The courses of the user, or those of them whose homework is still to be handed in. */
export type CourseTab = 'normal' | 'unsubmited'

/** Where a course leads, and what its second button does. */
export function getLinks(course: AppliedCourse, tab: CourseTab) {
  const { educationCourseId: id, type } = course
  const link = courseLink(course)
  switch (Number(course.ownerType) || EducationOwnerTypeEnum.MINI_PROGRAM) {
    case EducationOwnerTypeEnum.APP:
      return { link, otherLink: '' }
    case EducationOwnerTypeEnum.MINI_PROGRAM:
      if (tab === 'unsubmited') return { link, otherLink: `/dishEdit?contentId=${id}` }
      return { link, otherLink: Number(type) === EducationCourseTypeEnum.SERIES ? link : `/learn?contentId=${id}` }
    default:
      // Nobody enrols in a single video of the beginner guide.
      return { link: '', otherLink: '' }
  }
}

const toRow = (tab: CourseTab) => (course: AppliedCourse) => ({
  ...course,
  ...getLinks(course, tab),
  key: course.educationCourseId,
  tab,
  isSeries:
    tab === 'normal' &&
    Number(course.ownerType) === EducationOwnerTypeEnum.MINI_PROGRAM &&
    Number(course.type) === EducationCourseTypeEnum.SERIES,
})

export type CourseRow = Immutable<ReturnType<ReturnType<typeof toRow>>>

const open = (owner: Owner, path: string, tab: CourseTab) => new PageHelper(owner, path, pageOf(toRow(tab)))

const openLists = lasting((owner) => ({
  normal: open(owner, '/live/getApplyCourse', 'normal'),
  unsubmited: open(owner, '/education/getUnsubmittedWork', 'unsubmited'),
}))

/** The courses that the user has enrolled in. Who comes back to them sees them at once. */
export const appliedCoursesModel = Models.createClass({
  lists: slot<ReturnType<typeof openLists>>(),

  initialize() {
    this.lists = openLists(this)
  },
  fetch() {
    this.lists.normal.fetch()
    this.lists.unsubmited.fetch()
  },
})
