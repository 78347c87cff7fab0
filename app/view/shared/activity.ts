import type { ContentRow } from '@/components/content/contentItem'
import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import type { AnyRow } from '@/core/list/mountedLists'
import type { RowKey } from '@/core/list/PageHelper'
import { type RowStore, toggleRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { sendOnce } from '@/core/page/sendOnce'
import { loginState } from '@/core/session/loginState'
import type { Immutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'

/**
 * A user's entry in an activity, such as a cake in a baking contest. Which fields are set depends on the request and on
 * the kind of activity.
 */
export interface ActivityComponent extends ContentRow {
  contentActivityComponentId: number
  /** Id of the user whose entry this is. */
  clientId: number
  activityContentId?: number
  /** Kind of the activity: one of `ActivityAwardTypeEnum`. */
  activityAwardType?: number
  activityPrefixTitle?: string
  normalVoteNum: number
  /** Whether the current user has voted for the entry. */
  hasNormalVote: boolean | number
  /** In contests where each user has only one vote: whether the current user has used it, for this or another entry. */
  isVote?: boolean | number
  /** Whether the entry belongs to the current user. */
  isSelf?: boolean | number
  /** Whether the current user has shared the activity. This unlocks its leaderboard. */
  isShowRank?: boolean | number
  /** How many more votes the entry one rank above has. */
  voteRankDistance?: number
  /** Total score: the users' votes plus the experts' score. `expertVoteNum` is 0 until the experts have voted. */
  voteNum?: number
  expertVoteNum?: number
  /**
   * The meaning depends on the kind of activity. If users apply for something, e.g. to try a product, it's the
   * applicant's Mulbo (the app's points). For greeting cards, it's how often the card was viewed.
   */
  point?: number
  luckyNum?: number
  floorNum?: number
  /** 1 if the current user may see `tip`. They have to share the activity first. */
  isShowTip?: number
  /** Depending on the kind of activity: a hint, a message with the lucky number, or the URL of a poster. */
  tip?: string
  /** Pictures of a wish or greeting card. Other kinds of entries have none. */
  images?: string[]
  /** Text for sharing a greeting card. Other kinds of entries have none. */
  shareTitle?: string
}

export interface ActivityEntry extends ActivityComponent {
  key: number
  link: string
}

export type ImmutableActivityEntry = Immutable<ActivityEntry>

/**
 * Resolves to true if the user may join the activity; otherwise the user has seen an error message. Ignores calls while
 * an earlier one is pending.
 */
export const checkCanJoin = oneAtATime((contentId: number | string) =>
  withLoading(sendToServer.get('/activity/canJoin', { contentId })),
)

/**
 * Enters the user's post or recipe in an activity, such as a contest. Resolves to true on success; otherwise the user
 * has seen an error message.
 */
export const joinActivity = async (activityContentId: number | string, joinContentId: number | string) =>
  Boolean(await sendOnce('/activity/join', { joinContentId, activityContentId }, `/activity/${activityContentId}`))

/**
 * Tells the server that the user has shared the activity. Resolves to true if the server has recorded it, and to false
 * for guests.
 */
export const reportShare = async (contentId: number | string) =>
  loginState.getClientId() !== 0 && sendToServer('/activity/share', { contentId })

const runVote = oneAtATime((vote: () => Promise<boolean>) => withLoading(vote()))

/**
 * Votes for the entry with this key in the list `rows`. Ignores calls while another vote is pending. The server limits
 * how often a user can vote.
 */
export const voteForEntry = <Row extends AnyRow>(
  rows: RowStore<Row>,
  key: RowKey,
  contentActivityComponentId: number | string,
) =>
  runVote(() =>
    toggleRow(rows, key, {
      statePath: ['hasNormalVote'],
      countPath: ['normalVoteNum'],
      waitsForResponse: true,
      subject: { contentActivityComponentId },
      send: () => http.post('/activity/normalVote', { contentActivityComponentId }),
    }),
  )
