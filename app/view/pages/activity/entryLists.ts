import type { PaginatedResponse } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent, ActivityEntry } from '@/view/shared/activity'
import { ActivityTypeEnum, ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity } from './activityTypes'

type ActivityBasics = Pick<Activity, 'contentId' | 'activityAwardType' | 'activityType'>

const CONTEST_KINDS: number[] = [Kind.SHORTLIST_CONTEST, Kind.HOT_CONTEST, Kind.HOT_CONTEST_ALT, Kind.CARNIVAL_CONTEST]
const FRIEND_VOTE_KINDS: number[] = [Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]
const KINDS_WITH_CONTENT_LINKS: number[] = [Kind.CONTENT_WORKS, Kind.RECIPE_CONTEST]
const REPLY_KINDS: number[] = [Kind.GUESS_NUMBER, Kind.TEXT_REPLY, Kind.IMAGE_REPLY]
const LUCKY_NUMBER_KINDS: number[] = [Kind.UPLOAD_LUCKY_NUMBER, Kind.SHARED_LUCKY_NUMBER, Kind.ENTRY_LUCKY_NUMBER]
const APPLICATION_KINDS: number[] = [Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY]

export const isContestKind = (kind: number) => CONTEST_KINDS.includes(kind)
/** Whether users join activities of this kind by asking their friends to vote for them. */
export const isFriendVoteKind = (kind: number) => FRIEND_VOTE_KINDS.includes(kind)
/** Whether entries in activities of this kind get a lucky number, which may win a prize. */
export const isLuckyNumberKind = (kind: number) => LUCKY_NUMBER_KINDS.includes(kind)
/** Whether users join activities of this kind with a reply: a text, a number or a picture. */
export const isReplyKind = (kind: number) => REPLY_KINDS.includes(kind)
/**
 * Whether users join activities of this kind by applying, e.g. to test a product. They only tap a button: the text of
 * the application is the same for all users.
 */
export const isApplicationKind = (kind: number) => APPLICATION_KINDS.includes(kind)

/** Returns the link to an entry's page. The API calls entries "activity components". */
export function activityComponentLink(
  { contentId: activityId, activityAwardType, activityType }: ActivityBasics,
  { contentActivityComponentId: id, contentId, type }: ActivityComponent,
) {
  if (KINDS_WITH_CONTENT_LINKS.includes(activityAwardType)) return getPageType(type, contentId) ?? ''
  if (activityAwardType === Kind.WISH_CARD) return `/wishActivityDetail/${id}`
  if (!isContestKind(activityAwardType) || activityType === ActivityTypeEnum.RECIPE) return `/activityComponent/${id}`
  return withQuery(`/dish/${contentId}`, { activityComponentId: id, activityId, activityAwardType })
}

export interface EntriesResponse {
  activity?: { component?: PaginatedResponse<ActivityComponent>; activityClient?: PaginatedResponse<ActivityComponent> }
}

/** Returns a function that converts the server's response to list rows. `linkOf` returns the link that a row opens. */
export const createEntriesParser = (linkOf: (entry: ActivityComponent) => string) => (response: EntriesResponse) => {
  const { component, activityClient } = response.activity ?? {}
  const { data = [], count } = component ?? activityClient ?? {}
  return { data: data.map((entry) => toEntry(entry, linkOf(entry))), count }
}
const toEntry = (entry: ActivityComponent, link: string): ActivityEntry => ({
  ...entry,
  key: entry.contentActivityComponentId,
  link,
})

/** Number of avatars on the wish board: two rows of nine, less one for the "more" button. */
const WISH_BOARD_PAGE_SIZE = 17
/** Page size for lists that are loaded completely with one request. */
const FULL_LIST_PAGE_SIZE = 99
/** Id of a contest whose whole shortlist is loaded at once, instead of in pages of six. */
const FULL_SHORTLIST_ACTIVITY_ID = 8_368_540

/** Creates the lists on an activity's page. The requests that load them depend on the kind of activity. */
export function createEntryLists(owner: ListOwner, activity: ActivityBasics) {
  const { contentId, activityAwardType: kind } = activity
  const linkOf = (entry: ActivityComponent) => activityComponentLink(activity, entry)
  const createList = (path: string, listMode: string | undefined, pageSize: number) =>
    new PageHelper(owner, withQuery(path, { contentId, listMode }), createEntriesParser(linkOf), { pageSize })
  const createEntryList = (listMode?: string, pageSize = 10) => createList('/activity/getComponent', listMode, pageSize)

  const createShortlist = () => {
    if (kind === Kind.HOT_CONTEST || kind === Kind.HOT_CONTEST_ALT) return createEntryList('voteNum', 6)
    if (kind === Kind.CARNIVAL_CONTEST) return createEntryList('candidate', FULL_LIST_PAGE_SIZE)
    return createList(
      '/activity/getCandidateComponent',
      'candidate',
      contentId === FULL_SHORTLIST_ACTIVITY_ID ? FULL_LIST_PAGE_SIZE : 6,
    )
  }

  return {
    parseEntries: createEntriesParser(linkOf),
    all: isFriendVoteKind(kind)
      ? createEntryList()
      : createEntryList('createTime', kind === Kind.WISH_CARD ? WISH_BOARD_PAGE_SIZE : undefined),
    own: createList('/activity/getClientComponent', 'floorNum', isLuckyNumberKind(kind) ? FULL_LIST_PAGE_SIZE : 6),
    /** The shortlisted entries. In contests without a shortlist: the entries with the most votes. */
    candidates: createShortlist(),
  }
}
