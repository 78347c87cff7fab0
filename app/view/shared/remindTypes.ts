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

/** How much the user has not read yet, with the text and the time of the newest message of each kind. */
export interface RemindCount {
  /** Comments, replies and homework notices. */
  commentNum: number
  /** Likes and collects. */
  otherNum?: number
  /** Rewards and thanks. */
  rewardNum?: number
  /** Official messages. */
  letterNum: number
  questionNum: number
  followNum: number
  courseNum?: number
  /** Replies to the user's feedback. */
  feedbackNum?: number
  /** Comments, likes, collects and rewards together. */
  showNum: number
  /** Not 0 when there is news of the user's Mulbo. */
  pointNum: number
  /** The recipes that the user has not published yet. */
  recipeDraftNum: number

  commentLastMsg?: string
  otherLastMsg?: string
  rewardLastMsg?: string
  letterLastMsg?: string
  questionLastMsg?: string
  followLastMsg?: string
  courseLastMsg?: string

  /** "yyyy-MM-dd hh:mm:ss", in the year 0 or 1 where there has never been a message. */
  commentLastTime?: string
  otherLastTime?: string
  rewardLastTime?: string
  letterLastTime?: string
  questionLastTime?: string
  followLastTime?: string
  courseLastTime?: string
  feedbackLastTime?: string
}

/** What is new in the lists of notifications. */
export interface ShowRemindCount {
  rewardNum: number
  commentNum: number
  otherNum: number
}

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
}
