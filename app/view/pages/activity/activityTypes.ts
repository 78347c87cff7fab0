/** A campaign that users join with something of their own. */
export interface Activity {
  contentId: number
  title: string
  /** For those who get the activity from somebody; without it they read the title. */
  shareTitle?: string
  coverTitle: string
  /** The banner. */
  coverImage: string
  coverSummary: string
  /** The picture that is shared. */
  image: string
  /** The rules, in HTML. */
  activityIntroduce: string
  /** What an application says. */
  activityApplyText?: string
  /** The kind: one of `ActivityAwardTypeEnum`. */
  activityAwardType: number
  /** What it is joined with: one of `ActivityTypeEnum`, or 0. */
  activityType: number
  /** Until then users join, "2026-12-23 10:00:00". */
  activityJoinTime: string
  /** From then on they vote. */
  activityVoteTime: string
  activityEndTime: string
  /** The viewer has shared the activity, which opens the leaderboard and shows lucky numbers. */
  isShowRank: boolean | number
}

/** The viewer as the service knows them; `clientId` is 0 for guests. */
export interface ActivityViewer {
  clientId: number
  image?: string
}
