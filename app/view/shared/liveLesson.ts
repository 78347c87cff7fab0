import { EducationCourseLiveTypeEnum, EducationCourseTypeEnum } from '@/components/content/educationCodes'
import type { ask } from '@/core/http/ask'
import type { Immutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { isApplied, isOwned, reconcileCourse } from './ownership'

/** A live lesson in a list. For the numbers see components/content/educationCodes.ts. */
export interface LiveLessonCard {
  educationCourseId: number
  title: string
  image: string
  /** Its level, such as "入门". */
  degreeTitle: string
  /** "yyyy-MM-dd hh:mm:ss" */
  beginTime: string
  /** How many students have enrolled. */
  buyNum: number
  state: number
  /** Who may enter: anybody, who knows the password, or who has paid. */
  liveType: number
}

/** A live lesson, or a series of them, as the service sends it. */
export interface LiveLesson extends LiveLessonCard {
  /** Tells a lesson from a series. */
  type: number
  ownerType: number
  /** Its id among all content, under which shares are counted. */
  contentId: number
  summary: string
  images: string[]
  /** A picture that introduces the teacher. */
  card: string
  liveForm: number
  /** The password, for the teacher alone. Letters and digits, in whatever case. */
  code: string
  /** In yuan; a series may cost nothing. */
  price: number
  originPrice: number
  educationDegreeId: number
  /** How many students it takes, if `courseClient.isLimit` says that this is limited. */
  limitNum: number
  /** The teacher. */
  clientId: number
  clientName: string
  clientImage: string
  /** The user follows the teacher. */
  isFollow: boolean | number
  /** 1 while all students are muted, 2 when not. */
  isForbid: number
  isAutoPlay: number
  isWatching: number
  /** `isApply` 1: the user has enrolled. `isAdmin`: the user teaches or assists. */
  courseClient: { isApply: number; isLimit: boolean | number; isAdmin: boolean }
  /** The teacher's own words for shares; empty when there are none. */
  shareTitle: string
  shareDescription: string
  shareImage: string
  /** What a series is shared with. */
  coverSummary: string
  coverImage: string
  /** For the card that invites friends. */
  qrCode: string
  inviteCard: string
  /** No page shows these, but what changes a lesson sends them back. */
  forPeople: string
  kitchenware: string
  material: string
  cardSummary: string
  description: unknown
}

/** What the service says of a live lesson, or of a series of them, now. */
export async function loadLesson(get: typeof ask.onTap, educationCourseId: string) {
  const lesson = await get<LiveLesson | null>('/course/get', { educationCourseId })
  if (lesson) await reconcileCourse(lesson.educationCourseId, lesson)
  return lesson && { ...lesson, images: lesson.images ?? [] }
}

const { PUBLIC, ENCRYPTION } = EducationCourseLiveTypeEnum

/** What there is to pay. A single lesson that is free, or wants a password, may still have the price of former days. */
export function priceOf(lesson: Immutable<LiveLesson>) {
  const isSingle = lesson.get('type') !== EducationCourseTypeEnum.SERIES
  return isSingle && [PUBLIC, ENCRYPTION].includes(lesson.get('liveType')) ? 0 : lesson.get('price')
}

/** Tells the user that no place is left. Of a public lesson only the service can say that. */
export function getPlaceObstacle(lesson: Immutable<LiveLesson>) {
  const isFull = lesson.getIn(['courseClient', 'isLimit']) && lesson.get('buyNum') >= lesson.get('limitNum')
  if (isFull && lesson.get('liveType') !== PUBLIC) return '不好意思，该课程名额已经满了哦~'
}

/** The service lets the user into the live room: a student, the teacher or one of the teacher's assistants. */
export const isConfirmed = (lesson: Immutable<LiveLesson>) =>
  isApplied(lesson.getIn(['courseClient', 'isApply'])) || isMarked(lesson.getIn(['courseClient', 'isAdmin']))

/** Whether the door is open: the service lets the user in, or will as soon as it knows of the payment. */
export const mayEnter = (lesson: Immutable<LiveLesson>) => isOwned(lesson) || isConfirmed(lesson)

/** What a lesson is shared with. */
export const toShare = (lesson: Immutable<LiveLesson>) => ({
  title: lesson.get('shareTitle') || lesson.get('title'),
  desc: lesson.get('shareDescription') || lesson.get('summary'),
  imgUrl: lesson.get('shareImage') || lesson.get('image'),
})
