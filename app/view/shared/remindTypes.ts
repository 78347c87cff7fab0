import type { ContentRow, VisitorState } from '@/components/content/contentItem'

/** How much the user has not read yet. */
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
  /** What happened; 6 is support in an activity. */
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
  rootContent: RemindContent
  /** The user's own comment that was answered. */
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
