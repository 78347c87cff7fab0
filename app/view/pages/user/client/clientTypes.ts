import type { ContentRow, Page } from '@/components/content/contentItem'

/** What the top of a user's page shows. */
export interface ClientHeader {
  /** 0 until it has been loaded. */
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
  isMaster: number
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
