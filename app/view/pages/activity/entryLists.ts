import type { Page } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent, ActivityEntry } from '@/view/shared/activity'
import { ActivityTypeEnum, ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity } from './activityTypes'

type Known = Pick<Activity, 'contentId' | 'activityAwardType' | 'activityType'>

const CONTESTS: number[] = [Kind.SHORTLIST_CONTEST, Kind.HOT_CONTEST, Kind.HOT_CONTEST_ALT, Kind.CARNIVAL_CONTEST]
const ASSISTS: number[] = [Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]
const CONTENTS: number[] = [Kind.CONTENT_WORKS, Kind.RECIPE_CONTEST]
const REPLIES: number[] = [Kind.GUESS_NUMBER, Kind.TEXT_REPLY, Kind.IMAGE_REPLY]
const LUCKY: number[] = [Kind.UPLOAD_LUCKY_NUMBER, Kind.SHARED_LUCKY_NUMBER, Kind.ENTRY_LUCKY_NUMBER]
const APPLICATIONS: number[] = [Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY]

export const isContest = (kind: number) => CONTESTS.includes(kind)
/** Friends vote for members. */
export const isAssist = (kind: number) => ASSISTS.includes(kind)
/** Each work has a number that may win. */
export const isLucky = (kind: number) => LUCKY.includes(kind)
/** Users join with a few words of their own. */
export const isReply = (kind: number) => REPLIES.includes(kind)
/** Users join with words that are the same for all. */
export const isApplication = (kind: number) => APPLICATIONS.includes(kind)

/** Where an entry of the activity leads. */
export function activityComponentLink(
  { contentId: activityId, activityAwardType, activityType }: Known,
  { contentActivityComponentId: id, contentId, type }: ActivityComponent,
) {
  if (CONTENTS.includes(activityAwardType)) return getPageType(type, contentId) ?? ''
  if (activityAwardType === Kind.WISH_CARD) return `/wishActivityDetail/${id}`
  if (!isContest(activityAwardType) || activityType === ActivityTypeEnum.RECIPE) return `/activityComponent/${id}`
  return withQuery(`/dish/${contentId}`, { activityComponentId: id, activityId, activityAwardType })
}

export interface EntriesAnswer {
  activity?: { component?: Page<ActivityComponent>; activityClient?: Page<ActivityComponent> }
}

/** Reads a page of entries, each of which leads to an address. */
export const readEntries = (linkOf: (entry: ActivityComponent) => string) => (answer: EntriesAnswer) => {
  const { component, activityClient } = answer.activity ?? {}
  const { data = [], count } = component ?? activityClient ?? {}
  return { data: data.map((entry) => toEntry(entry, linkOf(entry))), count }
}
const toEntry = (entry: ActivityComponent, link: string): ActivityEntry => ({
  ...entry,
  key: entry.contentActivityComponentId,
  link,
})

/** So many faces fit on the wish board. */
const WISHES = 17
/** For lists that are shown whole. */
const WHOLE = 99
/** A contest whose shortlist is. */
const WHOLE_SHORTLIST = 8_368_540

/** The lists of an activity: which ones the service has depends on the kind. */
export function entryLists(owner: Owner, activity: Known) {
  const { contentId, activityAwardType: kind } = activity
  const linkOf = (entry: ActivityComponent) => activityComponentLink(activity, entry)
  const list = (path: string, listMode: string | undefined, pageSize: number) =>
    new PageHelper(owner, withQuery(path, { contentId, listMode }), readEntries(linkOf), { pageSize })
  const entries = (listMode?: string, pageSize = 10) => list('/activity/getComponent', listMode, pageSize)

  const shortlist = () => {
    if (kind === Kind.HOT_CONTEST || kind === Kind.HOT_CONTEST_ALT) return entries('voteNum', 6)
    if (kind === Kind.CARNIVAL_CONTEST) return entries('candidate', WHOLE)
    return list('/activity/getCandidateComponent', 'candidate', contentId === WHOLE_SHORTLIST ? WHOLE : 6)
  }

  return {
    /** Reads entries as the lists do. */
    read: readEntries(linkOf),
    all: isAssist(kind) ? entries() : entries('createTime', kind === Kind.WISH_CARD ? WISHES : undefined),
    own: list('/activity/getClientComponent', 'floorNum', isLucky(kind) ? WHOLE : 6),
    /** The shortlist, or what a contest without one shows first. */
    candidates: shortlist(),
  }
}
