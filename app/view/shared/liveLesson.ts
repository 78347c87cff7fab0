import type { Immutable } from '@/core/util/immutable'

/** A live lesson as the service sends it. */
export interface LiveLesson {
  /** Its teacher. */
  clientId: number
  clientName: string
  clientImage: string
  title: string
  summary: string
  image: string
  /** "yyyy-MM-dd hh:mm:ss" */
  beginTime: string
  /** How many students have enrolled. */
  buyNum: number
  /** The teacher's own words for shares; empty when there are none. */
  shareTitle: string
  shareDescription: string
  shareImage: string
  /** 1 while all students are muted, 2 when not. */
  isForbid: number
  /** The user follows the teacher. */
  isFollow: boolean | number
  /** `isApply` 1: the user has enrolled. `isAdmin`: the user teaches or assists. */
  courseClient: { isApply: number; isAdmin: boolean }
}

/** What a lesson is shared with. */
export const toShare = (lesson: Immutable<LiveLesson>) => ({
  title: lesson.get('shareTitle') || lesson.get('title'),
  desc: lesson.get('shareDescription') || lesson.get('summary'),
  imgUrl: lesson.get('shareImage') || lesson.get('image'),
})
