import type { ContentRow, Page } from '@/components/content/contentItem'
import type { SessionFields } from '@/core/session/loginClientModel'

/** What the top of a user's page shows. */
export interface ClientHeader {
  clientId: number
  name: string
  image: string
  sign: string
  /** 1 when the viewer follows this user. */
  isFollow: number
  /** How many this user follows, and how many follow this user. */
  followNum: number
  followedNum: number
  /** 1 when the user is a recognised expert. */
  isMaster?: number
  /** The user's Mulbo, and the level that they make. */
  totalPoint: number
  nowLevel: number
}

/** The author of a list of works, with a page of them: each list has its own member. */
export interface CookClient extends Omit<ClientHeader, 'totalPoint' | 'nowLevel'> {
  point: Pick<ClientHeader, 'totalPoint' | 'nowLevel'>
  recipe?: Page<ContentRow>
  dish?: Page<ContentRow>
  questionAndAnswer?: Page<ContentRow>
}

/** How much a user has published. */
export interface ClientContentCount {
  recipeNum: number
  dishNum: number
  questionAndAnswerNum: number
}

/** A dish as the service lists it by months. */
export interface TimelineDish {
  contentId: number
  /** The course whose homework the dish is, or 0. */
  courseId: number
  coverImage: string
}

/** A dish with the month that it belongs to. */
export interface DatedDish extends TimelineDish {
  key: number
  link: string
  /** A moment of the month, the same for all of its dishes: "yyyy-MM-dd hh:mm:ss". */
  date: string
}

/** What a user tells about himself. */
export interface Profile {
  name: string
  image: string
  /** May hold line breaks. */
  sign: string
  mail: string
  /** 0 not disclosed, 1 male, 2 female. */
  gender: number
  /** Never shown, but sent back with the rest. */
  address: string
}

/** A user's record as the service sends it. The record of somebody else has no `mail` and no `address`. */
export interface Client extends Omit<SessionFields, keyof Profile>, Profile {
  /** The user's Mulbo, and how many the next level needs. */
  point: number
  nowLevel: number
  nextLevelPoint: number
  followNum: number
  followedNum: number
  /** 1 when the viewer follows this user. */
  isFollow: number
}
