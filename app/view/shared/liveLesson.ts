import { EducationCourseLiveTypeEnum, EducationCourseTypeEnum } from '@/components/content/educationCodes'
import type { fetchData } from '@/core/http/requests'
import type { Immutable } from '@/core/util/immutable'
import { isEnrolled, ownsCourse, recordCourseOwnership } from './ownership'

/** A live lesson in a list. The meaning of `state` and `liveType` is in components/content/educationCodes.ts. */
export interface LiveLessonCard {
  educationCourseId: number
  title: string
  image: string
  /** Name of the difficulty level, e.g. "入门" (beginner). */
  degreeTitle: string
  /** Start time, as "yyyy-MM-dd hh:mm:ss". */
  beginTime: string
  /** Number of students who have enrolled. */
  buyNum: number
  state: number
  /** Who may enter: everybody, users who know the password, or users who have paid. */
  liveType: number
}

/** A live lesson, or a series of live lessons, as the server sends it. */
export interface LiveLesson extends LiveLessonCard {
  /** Whether this is a lesson or a series: see `EducationCourseTypeEnum`. */
  type: number
  ownerType: number
  /** Id that is unique among all kinds of content (recipes, posts, courses, …). The server counts shares by this id. */
  contentId: number
  summary: string
  images: string[]
  /** A picture that introduces the teacher. */
  card: string
  liveForm: number
  /** Password of the lesson: letters and digits, not case-sensitive. Only the teacher receives it. */
  code: string
  /** Price in yuan. It may be out of date if the lesson is free now: use `getLessonPrice`. */
  price: number
  originPrice: number
  educationDegreeId: number
  /** Maximum number of students. Only applies if `courseClient.isLimit` is true. */
  limitNum: number
  /** Account of the teacher. */
  clientId: number
  clientName: string
  clientImage: string
  /** Whether the user follows the teacher. */
  isFollow: boolean | number
  /** 1 while all students are muted, otherwise 2. */
  isForbid: number
  isAutoPlay: number
  isWatching: number
  /**
   * `isApply` is 1 if the user has enrolled. `isAdmin` is true if the user is the teacher or an assistant. May be missing
   * for other users.
   */
  courseClient?: { isApply: number; isLimit: boolean | number; isAdmin: boolean }
  /** Title, description and image that the teacher has set for sharing the lesson. Empty if there are none. */
  shareTitle: string
  shareDescription: string
  shareImage: string
  /** Description and image for sharing a series. */
  coverSummary: string
  coverImage: string
  /** QR code and picture of the invitation card for friends. */
  qrCode: string
  inviteCard: string
  /** These fields aren't shown, but have to be sent back when the lesson is edited. */
  forPeople: string
  kitchenware: string
  material: string
  cardSummary: string
  description: unknown
}

/** `educationCourseId` may also be the id of a series of live lessons. */
export async function loadLiveLesson(get: typeof fetchData.onTap, educationCourseId: string) {
  const lesson = await get<LiveLesson | null>('/course/get', { educationCourseId })
  if (lesson) await recordCourseOwnership(lesson.educationCourseId, lesson)
  return lesson && { ...lesson, price: lesson.price ?? 0, images: lesson.images ?? [] }
}

const { PUBLIC, ENCRYPTION } = EducationCourseLiveTypeEnum

/**
 * Returns what the user has to pay, in yuan: 0 for a single lesson that is free or needs a password. The server may
 * still send an old price for these.
 */
export function getLessonPrice(lesson: Immutable<LiveLesson>) {
  const isSingle = lesson.get('type') !== EducationCourseTypeEnum.SERIES
  return isSingle && [PUBLIC, ENCRYPTION].includes(lesson.get('liveType')) ? 0 : lesson.get('price')
}

/**
 * Returns an error message if the lesson is fully booked, otherwise undefined. For public lessons, only the server
 * knows whether there are places left.
 */
export function getFullyBookedMessage(lesson: Immutable<LiveLesson>) {
  const isFull = lesson.getIn(['courseClient', 'isLimit']) && lesson.get('buyNum') >= lesson.get('limitNum')
  if (isFull && lesson.get('liveType') !== PUBLIC) return '不好意思，该课程名额已经满了哦~'
}

/** The server admits the teacher, the assistants, and students who have enrolled. */
export const isAdmittedByServer = (lesson: Immutable<LiveLesson>) =>
  isEnrolled(lesson.getIn(['courseClient', 'isApply'])) || Boolean(lesson.getIn(['courseClient', 'isAdmin']))

/**
 * Whether the user may enter the classroom of the live lesson. Also true right after a payment that the server doesn't
 * know about yet.
 */
export const canEnterRoom = (lesson: Immutable<LiveLesson>) => ownsCourse(lesson) || isAdmittedByServer(lesson)

export const toShareContent = (lesson: Immutable<LiveLesson>) => ({
  title: lesson.get('shareTitle') || lesson.get('title'),
  desc: lesson.get('shareDescription') || lesson.get('summary'),
  imgUrl: lesson.get('shareImage') || lesson.get('image'),
})
