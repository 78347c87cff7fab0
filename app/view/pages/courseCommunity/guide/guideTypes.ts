import type { Immutable } from '@/core/util/immutable'

/** An entry of a block. Each style reads some of it. */
export interface GuideEntry {
  categoryItemId: number
  /** A page, or of a video its own address. */
  link: string
  image: string
  title: string
  courseTitle?: string
  /** How hard it is. */
  degreeTitle?: string
  /** How many have enrolled. */
  buyNum?: number
  /** 1 is free, 2 wants a password, others are paid for. */
  liveType?: number
  /** In yuan. */
  price?: number
  beginTime?: string
}

/** A block above the lists of the guide. */
export interface GuideCategory {
  categoryId: number
  /** Sometimes a text. */
  style: number | string
  title: string
  item: GuideEntry[]
}

export type GuideBlock = Immutable<{
  key: number
  style: number
  title: string
  item: (GuideEntry & { key: number })[]
}>
export type GuideEntries = Immutable<(GuideEntry & { key: number })[]>

/** A course of the guide as the lists of the service have it. */
export interface GuideRow {
  courseId: number
  createTime: string
  /** The user may watch it. */
  isApply?: boolean | number
  link?: string
  image?: string
  coverImage?: string
  title: string
}

/** A row as the page has it. */
export interface NewbieGuideItem extends GuideRow {
  key: string
  link: string
  /** It opens once the guide is unlocked. */
  isLocked: boolean
}

export interface GuidePage {
  courseGuide?: GuideRow[]
  /** The user has yet to unlock the guide. */
  isLock: boolean | number
}
