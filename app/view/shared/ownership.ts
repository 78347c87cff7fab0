import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { Offer } from '@/core/purchase/offer'
import {
  buy,
  getUnanswered,
  getUnconfirmed,
  isBought,
  onPurchase,
  type Purchase,
  reconcile,
} from '@/core/purchase/purchase'
import type { Rec } from '@/core/util/immutable'

const COURSE = 'course '

/** Names a course, a live lesson or a series of either among everything on sale. */
export const courseItem = (educationCourseId: number | string) => `${COURSE}${educationCourseId}`

/** What the record of a course, a live lesson or a series says about its user: `isApply` is 1 for who owns it. */
interface CourseRecord {
  educationCourseId: number
  /** An `EducationOwnerTypeEnum`: live lessons or recorded courses. */
  ownerType?: number
  type?: number
  price?: number
  courseClient?: { isApply: number }
}

/** Whether the service knows the user as its owner: it writes 1, "1" or true for that, and nothing else. */
export const isApplied = (isApply: unknown) => Number(isApply) === 1

/**
 * Whether the user owns it: bought itself, or with one of its series. Who has just paid does so before the service
 * knows it. Nothing else decides that, whatever kind of course it is.
 */
export const owns = (educationCourseId: number | string, isApply: unknown) =>
  isApplied(isApply) || isBought(courseItem(educationCourseId))

/** The same for a record that a model holds. */
export const isOwned = (course: Pick<Rec<CourseRecord>, 'get' | 'getIn'>) =>
  owns(course.get('educationCourseId'), course.getIn(['courseClient', 'isApply']))

/** To be awaited with each record that the service sends: see `reconcile` in core/purchase. */
export const reconcileCourse = (educationCourseId: number | string, { courseClient }: Partial<CourseRecord>) =>
  reconcile(courseItem(educationCourseId), isApplied(courseClient?.isApply))

/** The notice of a payment may reach the service late. After so long the app asks whether it has come. */
const FIRST_QUESTION = 3000

/** The courses that are paid, but the service doesn't know it yet: all of them, or those of one `ownerType`. */
export const getUnconfirmedCourses = (ownerType?: number) =>
  getUnconfirmed(ownerType).filter((item) => item.startsWith(COURSE))

/** What has been paid, or may have been, and the service doesn't know it yet. */
const getAwaited = () => [...getUnconfirmed(), ...getUnanswered()].filter((item) => item.startsWith(COURSE))

let nextQuestion: ReturnType<typeof setTimeout>

/** Asks for the notices that are missing, ever more rarely. Who follows purchases hears when one has come. */
function awaitNotices(pause = FIRST_QUESTION) {
  clearTimeout(nextQuestion)
  if (!getAwaited().length) return
  nextQuestion = setTimeout(async () => {
    await Promise.all(getAwaited().map(askForNotice))
    awaitNotices(1.5 * pause)
  }, pause)
}
async function askForNotice(item: string) {
  const params = { educationCourseId: item.slice(COURSE.length), fobidAutoApply: true }
  const { data } = await http.get<CourseRecord | null>('/education/getCourse', params)
  if (data) await reconcileCourse(params.educationCourseId, data)
}
onPurchase(() => awaitNotices())
awaitNotices()

/**
 * Asks the service about payments for these courses that got no answer. Who buys something that they belong to is asked
 * about the rest. Gives the courses as `buy` names them.
 */
export async function settleCourses(ids: (number | string)[]) {
  const items = ids.map(courseItem)
  await Promise.all(getUnanswered(items).map(askForNotice))
  return items
}

/** More courses than any series has. */
const ALL = 1000

type CourseRead = Pick<Rec<CourseRecord>, 'get' | 'getIn'>

interface CoursePurchase<Course extends CourseRead> extends Pick<Purchase, 'order' | 'isOnTop' | 'onOwned'> {
  educationCourseId: number | string
  /** The record as the user has read it. */
  read: Course
  /** What the record offers to its reader. */
  toOffer(course: Course): Offer
  /** Gives the record of now. Nothing when there was no answer, of which the user has read. */
  load(): Promise<Course | undefined>
  /** Where the service lists the courses of a series. */
  partsPath: string
}

/** Buys a course, a live lesson or a series, or enrols in it. With a series the user owns its courses. */
export function buyCourse<Course extends CourseRead>(course: CoursePurchase<Course>) {
  const { educationCourseId, read, toOffer, load, partsPath, ...purchase } = course
  return buy({
    ...purchase,
    item: courseItem(educationCourseId),
    kind: read.get('ownerType'),
    read: toOffer(read),
    load: async () => {
      const now = await load()
      return now && { ...toOffer(now), isOwned: isApplied(now.getIn(['courseClient', 'isApply'])) }
    },
    getParts: async () => {
      if (read.get('type') !== EducationCourseTypeEnum.SERIES) return []
      const parts = { educationCourseId, pageIndex: 0, pageSize: ALL }
      const answer = await ask.onTap<{ data: CourseRecord[] }>(partsPath, parts)
      return answer && settleCourses(answer.data.map((part) => part.educationCourseId))
    },
  })
}
