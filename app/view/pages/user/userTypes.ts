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
