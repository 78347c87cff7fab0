import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { ask } from '@/core/http/ask'
import { buy, isBought, type Purchase, reconcile } from '@/core/purchase/purchase'
import type { Rec } from '@/core/util/immutable'

/** Names a course, a live lesson or a series of either among everything on sale. */
export const courseItem = (educationCourseId: number | string) => `course ${educationCourseId}`

/** What the record of a course, a live lesson or a series says about its user: `isApply` is 1 for who owns it. */
interface CourseRecord {
  educationCourseId: number
  type?: number
  courseClient?: { isApply: number }
}

/**
 * Whether the user owns it: bought itself, or with one of its series. Who has just paid does so before the service
 * knows it. Nothing else decides that, whatever kind of course it is.
 */
export const owns = (educationCourseId: number | string, isApply: unknown) =>
  isApply === 1 || isBought(courseItem(educationCourseId))

/** The same for a record that a model holds. */
export const isOwned = (course: Pick<Rec<CourseRecord>, 'get' | 'getIn'>) =>
  owns(course.get('educationCourseId'), course.getIn(['courseClient', 'isApply']))

/** To be awaited with each record that the service sends: see `reconcile` in core/purchase. */
export const reconcileCourse = (educationCourseId: number | string, { courseClient }: Partial<CourseRecord>) =>
  reconcile(courseItem(educationCourseId), courseClient?.isApply === 1)

/** More courses than any series has. */
const ALL = 1000

interface CoursePurchase extends Pick<Purchase, 'order' | 'isOnTop' | 'onOwned'> {
  educationCourseId: number | string
  /** Loads the record anew. Nothing when there was no answer, of which the user has read. */
  load(): Promise<CourseRecord | null | undefined>
  /** Where the service lists the courses of a series. */
  partsPath: string
}

/** Buys a course, a live lesson or a series, or enrols in it. With a series the user owns its courses. */
export function buyCourse({ educationCourseId, load, partsPath, ...purchase }: CoursePurchase) {
  let isSeries = false
  return buy({
    ...purchase,
    item: courseItem(educationCourseId),
    isOwned: async () => {
      const course = await load()
      isSeries = course?.type === EducationCourseTypeEnum.SERIES
      return course ? course.courseClient?.isApply === 1 : undefined
    },
    getParts: async () => {
      if (!isSeries) return []
      const parts = { educationCourseId, pageIndex: 0, pageSize: ALL }
      const answer = await ask.onTap<{ data: CourseRecord[] }>(partsPath, parts)
      return answer?.data.map((part) => courseItem(part.educationCourseId))
    },
  })
}
