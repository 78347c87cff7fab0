import { ActivityAwardTypeEnum as Kind, ActivityTypeEnum as Mode } from '@/view/shared/activityKinds'
import type { ApiCall } from '../../apiCall'
import { getSceneUrl, getVotePosterUrl } from '../../pictures/pictureUrls'
import { contentTypes, type Dish, FIRST_NEW_ID, type Recipe } from '../../records'
import { getContents, getPublishedRecipes, getSampleAuthorIds } from '../../shared/lookup'
import { findMarks, hasMark } from '../../shared/marks'
import { getAuthorFields, toContentRow } from '../../shared/rows'
import { formatHoursAgo } from '../../shared/time'
import { getBalance } from '../../shared/wallet'
import { createStateGetter } from '../../stateGetters'
import { type Activity, activities } from './activities'
import { sampleReplies } from './sampleReplies'

export const RECIPE_LIST_ACTIVITY_ID = 9901
const FIRST_ENTRY_ID = 10_001
/** Value of `type` for entries that are just a text or a picture, not a recipe, dish or recipe list. */
const REPLY_TYPE = 8

/**
 * A member's entry in an activity, e.g. in a contest. Depending on the activity, it's a recipe, a dish (a post about a
 * finished bake), a recipe list, a text, a picture, or nothing.
 */
export interface ActivityEntry {
  contentActivityComponentId: number
  activityContentId: number
  clientId: number
  /**
   * Id of the recipe, dish or recipe list, or of the text or picture from POST /activity/comment. The member's id if
   * they have joined with nothing.
   */
  contentId: number
  text?: string
  image?: string
  createTime: string
  normalVoteNum: number
  expertVoteNum: number
  isCandidate: boolean
}

const ENTRIES_PER_ACTIVITY = 10
/** Number of sample wishes: more than fit on the wish board at once, so that the board has to rotate them. */
const SAMPLE_WISH_COUNT = 22

/** Moves works to the end of the list if an earlier one has the same summary. */
function preferDifferentTexts(works: (Recipe | Dish)[]) {
  const firstBySummary = new Map(works.toReversed().map((work) => [work.summary, work]))
  const isFirst = (work: Recipe | Dish) => firstBySummary.get(work.summary) === work
  return [...works.filter(isFirst), ...works.filter((work) => !isFirst(work))]
}

/** Returns the entries of all activities, including those whose recipe or dish has been deleted. */
export const getAllEntries = createStateGetter((state) => {
  const bakers = getSampleAuthorIds(state)
  // Create entries only from sample recipes and dishes. Those that users have published in the app take part in an
  // activity only if their author joins with them.
  const isSample = ({ contentId, clientId }: Recipe | Dish) => contentId < FIRST_NEW_ID && bakers.includes(clientId)
  const works: Record<number, (Recipe | Dish)[]> = {
    [Mode.RECIPE]: getPublishedRecipes({ state }).filter(isSample),
    [Mode.DISH]: getContents({ state }, contentTypes.dish).filter(isSample),
  }
  let id = FIRST_ENTRY_ID
  const entry = (
    activityContentId: number,
    i: number,
    entered: Pick<ActivityEntry, 'clientId' | 'contentId' | 'text' | 'image'>,
  ): ActivityEntry => ({
    ...entered,
    contentActivityComponentId: id++,
    activityContentId,
    createTime: formatHoursAgo(30 + i * 7),
    normalVoteNum: Math.round(60 * 0.85 ** i) + ((i * 13) % 7),
    // Experts only vote for recipes and dishes, not for texts.
    expertVoteNum: i % 3 && !entered.text ? 20 + ((i * 17) % 50) : 0,
    isCandidate: i % 2 === 0,
  })
  const menus = [9003, 9006, 9001, 9011].map((contentId, i) =>
    entry(RECIPE_LIST_ACTIVITY_ID, i, { contentId, clientId: state.contents.get(contentId)?.clientId ?? 0 }),
  )
  const others = activities.flatMap(({ contentId: activityId, kind, entryType, entryTitlePattern, phase, index }) => {
    if (entryType) {
      const suitable = works[entryType].filter(({ title }) => entryTitlePattern?.test(title) ?? true)
      const start = (index * 3) % suitable.length
      const rotated = [...suitable.slice(start), ...suitable.slice(0, start)]
      return preferDifferentTexts(rotated)
        .slice(0, ENTRIES_PER_ACTIVITY)
        .map(({ contentId, clientId }, i) => entry(activityId, i, { contentId, clientId }))
    }
    const count = kind === Kind.WISH_CARD && phase === 'voting' ? SAMPLE_WISH_COUNT : ENTRIES_PER_ACTIVITY
    return Array.from({ length: count }, (_, i) => {
      const replies = sampleReplies[kind] ?? [[undefined]]
      const [text, picture = ['cupcake']] = replies[i % replies.length]
      return entry(activityId, i, {
        contentId: state.nextId++,
        clientId: bakers[(index + i) % bakers.length],
        text,
        image: getSceneUrl(picture, index * 20 + i, 560, 560),
      })
    })
  })
  return [...menus, ...others]
})

/**
 * Returns false if the entry was a recipe, dish or recipe list that has been deleted. Entries without such content
 * always have a `text` or an `image`.
 */
export const isEntryAvailable = ({ state }: ApiCall, { contentId, text, image }: ActivityEntry) =>
  text !== undefined || image !== undefined || state.contents.has(contentId)

export const getEntries = (call: ApiCall, activityId: number) =>
  getAllEntries(call).filter((entry) => entry.activityContentId === activityId && isEntryAvailable(call, entry))

const countVotes = ({ normalVoteNum, expertVoteNum }: ActivityEntry) => normalVoteNum + expertVoteNum

const compareByMemberVotes = (a: ActivityEntry, b: ActivityEntry) => b.normalVoteNum - a.normalVoteNum

export const sortersByListMode: Record<string, (call: ApiCall, entries: ActivityEntry[]) => ActivityEntry[]> = {
  createTime: (_, list) => list,
  floorNum: (_, list) => list,
  voteNum: (_, list) => [...list].sort(compareByMemberVotes),
  // Entries without an expert score come last: the app shows no total score for them yet.
  voteRank: (_, list) =>
    [...list].sort(
      (a, b) => Number(b.expertVoteNum > 0) - Number(a.expertVoteNum > 0) || countVotes(b) - countVotes(a),
    ),
  point: (call, list) => [...list].sort((a, b) => getMemberPoints(call, b) - getMemberPoints(call, a)),
  candidate: (_, list) => list.filter(({ isCandidate }) => isCandidate),
  '': (_, list) => [...list].sort(compareByMemberVotes),
}

function getMemberPoints(call: ApiCall, { clientId }: ActivityEntry) {
  const member = call.state.members.get(clientId)
  return member ? getBalance({ state: call.state, member }, 'point') : 0
}

export const hasShared = (call: ApiCall, activityId: number) => !!hasMark(call, 'activity/share', activityId)

const getLuckyNumber = ({ contentActivityComponentId: id }: ActivityEntry) => 100_000 + ((id * 7919) % 900_000)

const LUCKY_NUMBER_KINDS: number[] = [Kind.UPLOAD_LUCKY_NUMBER, Kind.SHARED_LUCKY_NUMBER, Kind.ENTRY_LUCKY_NUMBER]
const FRIEND_ASSIST_KINDS: number[] = [Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]

function getEntryTip(entry: ActivityEntry, { kind, title, picture }: Activity) {
  if (kind === Kind.GUESS_NUMBER) return Number(entry.text) > 512 ? '再轻一点点' : '再重一点点'
  if (kind === Kind.ENTRY_LUCKY_NUMBER) return `你的幸运号码是 ${getLuckyNumber(entry)}`
  if (FRIEND_ASSIST_KINDS.includes(kind)) return getVotePosterUrl(title, picture, entry.clientId)
}

/** Each kind of activity uses only some of the row's fields. */
export function toEntryRow(call: ApiCall, entry: ActivityEntry) {
  const { isCandidate, text, image, ...own } = entry
  const activity = activities.find(({ contentId }) => contentId === entry.activityContentId)
  const siblings = getEntries(call, entry.activityContentId)
  const content = call.state.contents.get(entry.contentId)
  const above = siblings.map(({ normalVoteNum }) => normalVoteNum).filter((votes) => votes > entry.normalVoteNum)
  const isShared = hasShared(call, entry.activityContentId)
  return {
    ...(content
      ? toContentRow(call, content)
      : { type: REPLY_TYPE, coverTitle: activity?.title, coverSummary: text, coverImage: image, image: [image] }),
    ...getAuthorFields(call, entry.clientId),
    ...own,
    images: content && 'images' in content ? content.images : [image ?? content?.image],
    hasNormalVote: !!hasMark(call, 'activity/vote', entry.contentActivityComponentId),
    voteNum: countVotes(entry),
    voteRankDistance: above.length ? Math.min(...above) - entry.normalVoteNum : 0,
    floorNum: siblings.length - siblings.indexOf(entry),
    luckyNum: activity && LUCKY_NUMBER_KINDS.includes(activity.kind) ? getLuckyNumber(entry) : 0,
    point: activity?.kind === Kind.WOMEN_DAY ? entry.normalVoteNum * 13 : getMemberPoints(call, entry),
    isShowTip: Number(isShared),
    tip: activity && getEntryTip(entry, activity),
    activityAwardType: activity?.kind,
    activityPrefixTitle: activity?.title ?? '',
    shareTitle: '送给你一句祝福',
    isSelf: entry.clientId === call.visitor?.clientId,
    isShowRank: isShared,
    isVote:
      activity?.kind === Kind.CARNIVAL_CONTEST && !!call.visitor && countOwnVotes(call, entry.activityContentId) > 0,
  }
}

export const countOwnVotes = (call: ApiCall, activityId: number) => {
  const voted = new Set(
    findMarks(call, 'activity/vote').flatMap(({ clientId, id }) => (clientId === call.visitor?.clientId ? [id] : [])),
  )
  return getEntries(call, activityId).filter((entry) => voted.has(entry.contentActivityComponentId)).length
}
