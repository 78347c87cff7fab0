import type { Immutable } from '@/core/util/immutable'

/**
 * An entry of a block. Blocks are the banners, videos and course lists above the tabs of a guide (`/newbie` or
 * `/baike`). Each type of block uses only some of the fields.
 */
export interface GuideBlockEntry {
  categoryItemId: number
  /** Link to the page that the entry opens, or the video's URL if the block shows videos. */
  link: string
  image: string
  title: string
  courseTitle?: string
  /** Difficulty of the course, such as "入门" (beginner). */
  degreeTitle?: string
  /** Number of users who have enrolled in the course. */
  buyNum?: number
  /** Access to a live lesson: 1 is free, 2 requires a password, and other values require a payment. */
  liveType?: number
  /** Price in yuan. */
  price?: number
  beginTime?: string
}

/** A block above a guide's tabs (a banner, videos or a list of courses), as the server sends it. */
export interface GuideBlockData {
  categoryId: number
  /** Layout of the block, e.g. 1 for a banner (see `CategoryBlockFactory`). */
  style: number
  title: string
  item: GuideBlockEntry[]
}

export type GuideBlock = Immutable<{
  key: number
  style: number
  title: string
  item: (GuideBlockEntry & { key: number })[]
}>
export type GuideBlockEntryList = Immutable<(GuideBlockEntry & { key: number })[]>

/** A course or video in one of the guide's lists, as the server sends it. */
export interface GuideRow {
  courseId: number
  createTime: string
  /** Whether the user has access to the video. */
  isApply?: boolean | number
  link?: string
  image?: string
  coverImage?: string
  title: string
}

/** A course or video in one of the guide's lists, with the fields that the list needs. */
export interface NewbieGuideItem extends GuideRow {
  key: string
  link: string
  /** Whether the user has to unlock (buy) the guide before the link opens. */
  isLocked: boolean
}

export interface GuideListResponse {
  courseGuide?: GuideRow[]
  /** Whether the user still has to unlock (buy) the guide. May be missing in the lists of the encyclopedia. */
  isLock?: boolean | number
}
