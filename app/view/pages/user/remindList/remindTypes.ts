import type { ContentRow, VisitorState } from '@/components/content/contentItem'

/** The types of notifications: what another user has done. */
export const RemindType = {
  COMMENT: 1,
  LIKE: 2,
  COLLECT: 3,
  FOLLOW: 4,
  ANSWER: 5,
  /** Voted for the user's entry in a contest. */
  SUPPORT: 6,
  /** Asked the user to answer a question. */
  INVITATION: 7,
  /** Posted what they have baked, e.g. from the user's recipe. */
  WORK: 9,
  REWARD: 10,
  /** Thanked the user for a reward. */
  THANK: 11,
  /** Answered the user's question about a course. */
  COURSE_ANSWER: 20,
} as const

type RemindContent = Pick<ContentRow, 'contentId' | 'type' | 'coverTitle' | 'coverSummary' | 'coverImage'>

/** A notification as the server sends it. */
export interface RemindRow {
  remindId: number
  /** One of `RemindType`. */
  remindType: number
  /** E.g. "2024-03-05 20:00:00". */
  createTime: string
  /** Text of the comment, reply or answer that the notification is about. */
  text: string
  isRead?: number
  /** 1 if the user has thanked the sender for this reward. */
  isThank?: number
  /** Id of the comment or answer that the notification is about. The user can reply to it, like it or reward it. */
  id: number
  likeNum?: number
  rewardNum?: number
  visitClient?: VisitorState
  /** Type and id of the content that `link` points to. */
  type: number
  contentId: number
  /** The recipe, question, … that the notification refers to. Missing if it has been deleted. */
  rootContent?: RemindContent
  /**
   * The user's comment that the sender has replied to. If the sender has commented on the content itself, this is the
   * content, not a comment.
   */
  commentContent?: Pick<RemindContent, 'contentId' | 'coverSummary'>
  sendClientId: number
  sendClientName: string
  sendClientImage: string
  activityComponent?: { contentActivityComponentId: number }
  /**
   * Only in notifications about questions: `ContentType.QUESTION` if the sender has answered the user's question, or
   * `ContentType.ANSWER` if the sender has written a comment.
   */
  contentType?: number
}

export interface Remind extends RemindRow {
  key: number
  link: string
  /** URL that a tap on the notification opens, usually the page of `rootContent`. */
  rootLink: string
  /** Text of the reply that the user has just sent. */
  ownReply?: string
}
