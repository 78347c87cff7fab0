import type { ContentRow, VisitorState } from '@/components/content/contentItem'

/** What a notification tells: somebody has done this. */
export const RemindType = {
  COMMENT: 1,
  LIKE: 2,
  COLLECT: 3,
  FOLLOW: 4,
  ANSWER: 5,
  /** Of the user's entry in an activity. */
  SUPPORT: 6,
  /** To answer a question. */
  INVITATION: 7,
  /** Posted below the user's content. */
  WORK: 9,
  REWARD: 10,
  /** For the user's reward. */
  THANK: 11,
  /** To the user's question about a course. */
  COURSE_ANSWER: 20,
} as const

type RemindContent = Pick<ContentRow, 'contentId' | 'type' | 'coverTitle' | 'coverSummary' | 'coverImage'>

/** A notification as the service sends it. */
export interface RemindRow {
  remindId: number
  /** What happened: one of `RemindType`. */
  remindType: number
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  /** Of the comment, reply or answer that it is about. */
  text: string
  isRead?: number
  /** The user has thanked for this reward. */
  isThank?: number
  /** What it is about: the comment or answer to reply to, to like or to reward. */
  id: number
  likeNum?: number
  rewardNum?: number
  visitClient?: VisitorState
  /** The content that it opens. */
  type: number
  contentId: number
  /** The user's own content that it concerns. */
  rootContent?: RemindContent
  /** The user's own comment that was answered, or the content itself. */
  commentContent?: Pick<RemindContent, 'contentId' | 'coverSummary'>
  sendClientId: number
  sendClientName: string
  sendClientImage: string
  activityComponent?: { contentActivityComponentId: number }
  /** Of a question: the kind of the page that opens after a reply. */
  contentType?: number
}

export interface Remind extends RemindRow {
  key: number
  link: string
  /** The page of the user's own content. */
  rootLink: string
  /** What the user has just replied. */
  ownReply?: string
}
