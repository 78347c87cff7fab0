import type { ContentRow, Page } from '@/components/content/contentItem'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/everywhere'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, toggleRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { sendOnce } from '@/core/sending/sendOnce'
import type { Immutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'

/** What a user has entered in an activity. Each list and each kind sends the members that it needs. */
export interface ActivityComponent extends ContentRow {
  contentActivityComponentId: number
  /** Who has entered it. */
  clientId: number
  activityContentId?: number
  /** The kind of the activity. */
  activityAwardType?: number
  /** The title of the activity. */
  activityPrefixTitle?: string
  normalVoteNum: number
  /** The viewer has voted for the entry. */
  hasNormalVote: boolean | number
  /** The viewer has cast the one vote of a carnival. */
  isVote?: boolean | number
  /** The entry is the viewer's own. */
  isSelf?: boolean | number
  /** The viewer has shared the activity, which opens its leaderboard. */
  isShowRank?: boolean | number
  /** How many supports the entry above has more. */
  voteRankDistance?: number
  /** All points, those of the experts among them: 0 while these have not judged. */
  voteNum?: number
  expertVoteNum?: number
  /** Of an application, the author's Mulbo; of a greeting, how often it was seen. */
  point?: number
  luckyNum?: number
  floorNum?: number
  /** 1 once the viewer has shared, so that `tip` may be seen. */
  isShowTip?: number
  /** A hint, the message with the lucky number, or the address of a poster. */
  tip?: string
  /** Of a wish or greeting. */
  images?: string[]
  /** Of a greeting. */
  shareTitle?: string
}

/** An entry as a list of the app holds it. */
export interface ActivityEntry extends ActivityComponent {
  key: number
  link: string
}

export type ActivityRow = Immutable<ActivityEntry>

/** Asks whether the user may join an activity, one question at a time. After a refusal the user has read why. */
export const checkCanJoin = oneAtATime((contentId: number | string) =>
  withLoading(tell.get('/activity/canJoin', { contentId })),
)

interface OwnEntriesAnswer {
  activity?: { activityClient?: Page<ActivityComponent> }
}

/** Finds content among the user's latest entries: null when it isn't there, nothing when that is unknown. */
export async function findEntry(activityContentId: number | string, joinContentId: number | string) {
  const query = { contentId: activityContentId, listMode: 'floorNum', pageIndex: 0, pageSize: 10 }
  const answer = await ask.onTap<OwnEntriesAnswer | null>('/activity/getClientComponent', query)
  if (answer === undefined) return
  const entries = answer?.activity?.activityClient?.data ?? []
  return entries.find(({ contentId }) => contentId === Number(joinContentId)) ?? null
}

/** Enters content of the user's own, once. Gives whether it is in; otherwise the user has read why. */
export async function joinActivity(activityContentId: number | string, joinContentId: number | string) {
  const joined = await sendOnce<unknown>(`join ${activityContentId} ${joinContentId}`, {
    isKept: true,
    send: () => http.post('/activity/join', { joinContentId, activityContentId }),
    find: () => findEntry(activityContentId, joinContentId),
  })
  return Boolean(joined)
}

/** Tells the service that the user has shared the activity. Gives whether it counts: for guests it doesn't. */
export const reportShare = async (contentId: number | string) =>
  page.checkLogin(null, true) && tell('/activity/share', { contentId })

const oneVote = oneAtATime((vote: () => Promise<boolean>) => withLoading(vote()))

/** Votes for the entry with the key, one vote at a time. How often a user may do so is for the service to say. */
export const voteRow = <Row extends AnyRow>(
  rows: Rows<Row>,
  key: RowKey,
  contentActivityComponentId: number | string,
) =>
  oneVote(() =>
    toggleRow(rows, key, {
      mark: ['hasNormalVote'],
      count: ['normalVoteNum'],
      waitsForAnswer: true,
      subject: { contentActivityComponentId },
      send: () => http.post('/activity/normalVote', { contentActivityComponentId }),
    }),
  )
