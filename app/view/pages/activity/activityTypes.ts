import type { PageState } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { ActivityEntry } from '@/view/shared/activity'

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
  viewer: ActivityViewer
}

/** The viewer as the service knows them; `clientId` is 0 for guests. */
export interface ActivityViewer {
  clientId: number
  image?: string
}

/** A list of entries. */
export type EntryState = PageState<ActivityEntry>

/** What every form of the activity's page gets. */
export interface ActivityPageProps {
  activityData: Immutable<Activity>
  componentData: EntryState
  /** The viewer's own entries. */
  clientComponentData: EntryState
  candidateComponentData: EntryState
  /** Votes for the entry with the key. */
  vote(key: number): void
  voteForCandidate(key: number): void
  join(): unknown
  /** Opens the leaderboard, for which the viewer has to share first. */
  goToRank(): void
  /** Says what the share buttons share. */
  setShare(): void
}
