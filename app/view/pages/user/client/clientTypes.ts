import type { ContentRow, PaginatedResponse } from '@/components/content/contentItem'
import type { UserRecord } from '@/core/session/loginClientModel'

/** The data of a user that is shown at the top of their profile page. */
export interface ClientHeader {
  clientId: number
  name: string
  image: string
  sign: string
  /** 1 if the viewer follows this user. */
  isFollow: number
  /** Number of users that this user follows. */
  followNum: number
  /** Number of users who follow this user. */
  followedNum: number
  /** 1 if the user is a recognized expert. */
  isMaster?: number
  /** The user's Mulbo, which are the app's reward points. */
  totalPoint: number
  nowLevel: number
}

/**
 * A user with one of three lists: their recipes, their dishes, or their questions and answers. The other two fields
 * aren't set.
 */
export interface CookClient extends Omit<ClientHeader, 'totalPoint' | 'nowLevel'> {
  point: Pick<ClientHeader, 'totalPoint' | 'nowLevel'>
  recipe?: PaginatedResponse<ContentRow>
  dish?: PaginatedResponse<ContentRow>
  questionAndAnswer?: PaginatedResponse<ContentRow>
}

export interface ClientContentCount {
  recipeNum: number
  dishNum: number
  questionAndAnswerNum: number
}

/** A dish, i.e. a post about something that the user has baked, in the response that lists dishes by month. */
export interface TimelineDish {
  contentId: number
  /** Id of the course for which the user has handed in the dish as homework, or 0. */
  courseId: number
  coverImage: string
}

export interface DatedDish extends TimelineDish {
  key: number
  link: string
  /** The month in which the dish was posted, e.g. "2024-03-01 00:00:00" for March 2024. */
  date: string
}

export interface EditableProfile {
  name: string
  image: string
  /** A short text in which users introduce themselves. It may contain line breaks. */
  sign: string
  mail: string
  /** 0: not disclosed, 1: male, 2: female. */
  gender: number
  /** Not shown in the app, but sent back when the profile is saved, because the server expects all fields. */
  address: string
}

/** A user as the server sends them. `mail` and `address` are missing unless it's the logged-in user. */
export interface Client extends Omit<UserRecord, keyof EditableProfile>, EditableProfile {
  /** The user's Mulbo, which are the app's reward points. */
  point: number
  nowLevel: number
  /** Number of points at which the next level begins. */
  nextLevelPoint: number
  followNum: number
  followedNum: number
  /** 1 if the viewer follows this user. */
  isFollow: number
}
