import type { PageState } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { ActivityEntry } from '@/view/shared/activity'

/** A campaign, such as a contest or a raffle, that users join by posting a recipe, photos of a dish, or a reply. */
export interface Activity {
  contentId: number
  title: string
  /** Title of the link when the activity is shared. Defaults to `title`. */
  shareTitle?: string
  coverTitle: string
  /** URL of the banner. */
  coverImage: string
  coverSummary: string
  /** URL of the picture that is shown when the activity is shared. */
  image: string
  /** Rules of the activity, as HTML. */
  activityIntroduce: string
  /** Text that is posted in the user's name when they apply, e.g. to test a product. */
  activityApplyText?: string
  /** Kind of the activity: one of `ActivityAwardTypeEnum`. */
  activityAwardType: number
  /** Whether users join with a recipe or a dish: one of `ActivityTypeEnum`. If it's 0, `activityAwardType` decides. */
  activityType: number
  /** Deadline for joining, e.g. "2026-12-23 10:00:00". */
  activityJoinTime: string
  /** Time from which users can vote. */
  activityVoteTime: string
  activityEndTime: string
  /**
   * Whether the current user has shared the activity. This unlocks the leaderboard and, in raffles, the lucky numbers.
   */
  isShowRank: boolean | number
  viewer: CurrentUser
}

/** `clientId` is 0 for guests. */
export interface CurrentUser {
  clientId: number
  image?: string
}

export type EntryListState = PageState<ActivityEntry>

/** The activity's page has several layouts, e.g. one for contests. All of them get these props. */
export interface ActivityPageProps {
  activityData: Immutable<Activity>
  componentData: EntryListState
  /** The current user's entries. */
  clientComponentData: EntryListState
  /** The shortlisted entries. In contests without a shortlist: the entries with the most votes. */
  candidateComponentData: EntryListState
  /** Votes for an entry in `componentData`, which contains the entries of all users. */
  vote(key: number): void
  voteForCandidate(key: number): void
  join(): unknown
  /** Opens the leaderboard, or asks the user to share the activity first. */
  goToRank(): void
  /** Sets what is shared, e.g. the title and the picture. Called when the user taps a share button. */
  setShare(): void
}
