import { getPageRows } from '@/components/content/contentItem'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import type { Offer } from '@/core/purchase/offer'
import {
  buy,
  getPossiblyPaidItems,
  getUnconfirmedItems,
  isBought,
  onPurchaseChange,
  type PurchaseOptions,
  recordOwnership,
} from '@/core/purchase/purchase'
import type { ImmutableRecord } from '@/core/util/immutable'

const COURSE_ITEM_PREFIX = 'course '

/** Returns the id of a course, live lesson or series for the purchase functions, e.g. "course 501". */
export const toCourseItemId = (educationCourseId: number | string) => `${COURSE_ITEM_PREFIX}${educationCourseId}`

/** The fields that tell whether the user owns a course, live lesson or series. If they own it, `isApply` is 1. */
interface CourseOwnershipFields {
  educationCourseId: number
  /** One of `EducationOwnerTypeEnum`: live lesson or recorded course. */
  ownerType?: number
  type?: number
  price?: number
  courseClient?: { isApply: number }
}

/** Whether the server says that the user owns the course: depending on the endpoint, it sends 1 or true. */
export const isEnrolled = (isApply: unknown) => Number(isApply) === 1

/**
 * Whether the user owns the course, bought by itself or as part of a series. Also true right after a payment that the
 * server doesn't know about yet. Other fields, such as a price of 0, don't mean that the user owns the course.
 */
export const ownsCourseById = (educationCourseId: number | string, isApply: unknown) =>
  isEnrolled(isApply) || isBought(toCourseItemId(educationCourseId))

export const ownsCourse = (course: Pick<ImmutableRecord<CourseOwnershipFields>, 'get' | 'getIn'>) =>
  ownsCourseById(course.get('educationCourseId'), course.getIn(['courseClient', 'isApply']))

/**
 * Call and await this whenever a course was loaded from the server. If the server says that the user owns the course,
 * this confirms a pending payment for it.
 */
export const recordCourseOwnership = (
  educationCourseId: number | string,
  { courseClient }: Partial<CourseOwnershipFields>,
) => recordOwnership(toCourseItemId(educationCourseId), isEnrolled(courseClient?.isApply))

/** Delay in ms until the app first asks the server about a payment. The payment provider may notify the server late. */
const FIRST_POLL_DELAY_MS = 3000

/**
 * Returns the ids (e.g. "course 501") of the courses that the user has paid for, but whose payment the server hasn't
 * confirmed yet. With `ownerType`, returns only live lessons or only recorded courses.
 */
export const getUnconfirmedCourses = (ownerType?: number) =>
  getUnconfirmedItems(ownerType).filter((item) => item.startsWith(COURSE_ITEM_PREFIX))

/**
 * Like `getUnconfirmedCourses`, but includes courses that the user may have paid for: the result of the payment is
 * unknown.
 */
const getCoursesToPoll = () =>
  [...getUnconfirmedItems(), ...getPossiblyPaidItems()].filter((item) => item.startsWith(COURSE_ITEM_PREFIX))

let pollTimer: ReturnType<typeof setTimeout>

/**
 * Asks the server about payments that it hasn't confirmed yet, less and less often. Each confirmation re-renders the
 * screens that use `purchaseUpdatesMixin`.
 */
function pollConfirmations(pause = FIRST_POLL_DELAY_MS) {
  clearTimeout(pollTimer)
  if (!getCoursesToPoll().length) return
  pollTimer = setTimeout(async () => {
    await Promise.all(getCoursesToPoll().map(checkConfirmation))
    pollConfirmations(1.5 * pause)
  }, pause)
}
async function checkConfirmation(item: string) {
  const params = { educationCourseId: item.slice(COURSE_ITEM_PREFIX.length), fobidAutoApply: true }
  const { data } = await http.get<CourseOwnershipFields | null>('/education/getCourse', params)
  if (data) await recordCourseOwnership(params.educationCourseId, data)
}
onPurchaseChange(() => pollConfirmations())
pollConfirmations()

/**
 * Asks the server about earlier payments for these courses whose result is unknown: the user may already own some of
 * them. Resolves to the ids that `buy` needs, e.g. "course 501".
 */
export async function checkCoursePayments(ids: (number | string)[]) {
  const items = ids.map(toCourseItemId)
  await Promise.all(getPossiblyPaidItems(items).map(checkConfirmation))
  return items
}

/** Number of courses per request: large enough for all courses of a series. */
const SERIES_COURSES_PAGE_SIZE = 1000

type ImmutableCourse = Pick<ImmutableRecord<CourseOwnershipFields>, 'get' | 'getIn'>

interface CoursePurchaseOptions<Course extends ImmutableCourse>
  extends Pick<PurchaseOptions, 'order' | 'isOnTop' | 'onOwned'> {
  educationCourseId: number | string
  /** The course as the user currently sees it; it may be out of date. */
  seenCourse: Course
  toOffer(course: Course): Offer
  /**
   * Loads the latest version of the course. Resolves to undefined after a failure, whose error message the user has
   * seen.
   */
  load(): Promise<Course | undefined>
  /** Path of the endpoint that lists the courses of a series. */
  partsPath: string
}

/** Buys a course, a live lesson or a series, or enrolls in it. Users who buy a series own all of its courses. */
export function buyCourse<Course extends ImmutableCourse>(course: CoursePurchaseOptions<Course>) {
  const { educationCourseId, seenCourse, toOffer, load, partsPath, ...purchase } = course
  return buy({
    ...purchase,
    item: toCourseItemId(educationCourseId),
    kind: seenCourse.get('ownerType'),
    seenOffer: toOffer(seenCourse),
    load: async () => {
      const now = await load()
      return now && { ...toOffer(now), isOwned: isEnrolled(now.getIn(['courseClient', 'isApply'])) }
    },
    getParts: async () => {
      if (seenCourse.get('type') !== EducationCourseTypeEnum.SERIES) return []
      const parts = { educationCourseId, pageIndex: 0, pageSize: SERIES_COURSES_PAGE_SIZE }
      const response = await fetchData.onTap<{ data?: CourseOwnershipFields[] } | null>(partsPath, parts)
      if (response === undefined) return
      return checkCoursePayments(getPageRows(response).map((part) => part.educationCourseId))
    },
  })
}
