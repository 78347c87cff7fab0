import type { Page } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { onUserLeave } from '@/core/session/userState'
import type { Immutable } from '@/core/util/immutable'
import { EducationCourseTypeEnum, EducationOwnerTypeEnum } from '@/view/shared/educationCodes'
import { liveLink } from '../liveLink'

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
export function getLinks({ educationCourseId: id, ownerType, type }: AppliedCourse, tab: CourseTab) {
  const owner = Number(ownerType)
  const isSeries = Number(type) === EducationCourseTypeEnum.SERIES
  if (owner === EducationOwnerTypeEnum.APP) return { link: liveLink({ type, educationCourseId: id }), otherLink: '' }
  if (owner !== EducationOwnerTypeEnum.MINI_PROGRAM) return { link: '', otherLink: '' }
  const link = `/lesson?contentId=${id}`
  if (tab === 'unsubmited') return { link, otherLink: `/dishEdit?contentId=${id}` }
  return { link, otherLink: isSeries ? link : `/learn?contentId=${id}` }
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

/** The page that shows them. */
let screen: Owner = { change() {} }
const owner: Owner = { change: () => screen.change() }

const open = (path: string, tab: CourseTab) =>
  new PageHelper(owner, path, ({ data, count }: Page<AppliedCourse>) => ({ count, data: data.map(toRow(tab)) }))

const openLists = () => ({
  normal: open('/live/getApplyCourse', 'normal'),
  unsubmited: open('/education/getUnsubmittedWork', 'unsubmited'),
})

/** They outlive the page: who comes back sees them at once. */
let lists = openLists()
onUserLeave(() => {
  lists = openLists()
})

export const appliedCourses = () => lists

export function showAppliedCourses(page: Owner) {
  screen = page
}
