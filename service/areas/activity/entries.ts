import { ActivityAwardTypeEnum as Kind, ActivityTypeEnum as Mode } from '@/view/shared/activityKinds'
import type { Call } from '../../call'
import { ownState } from '../../ownState'
import { assistPoster, scene } from '../../pictures/addresses'
import { type Dish, FIRST_NEW_ID, kinds, type Recipe } from '../../records'
import { bakersIn, contentsOf, publishedRecipes } from '../../shared/lookup'
import { allMarks, has } from '../../shared/marks'
import { authorOf, contentRow } from '../../shared/rows'
import { hoursAgo } from '../../shared/time'
import { balance } from '../../shared/wallet'
import { type ActivityRecord, activities } from './activities'

export const COLLECTION_ACTIVITY = 9901
const FIRST_ENTRY = 10_001
/** What `type` says of replies and applications. */
const REPLY = 8

/** What a member has entered in an activity: a piece of content, or a reply of its own. */
export interface Entry {
  contentActivityComponentId: number
  activityContentId: number
  /** Who has entered it. */
  clientId: number
  /** The recipe, dish or recipe list. A reply has one, too, by which it is joined. */
  contentId: number
  text?: string
  image?: string
  createTime: string
  normalVoteNum: number
  expertVoteNum: number
  isCandidate: boolean
}

const words: Partial<Record<number, string[]>> = {
  [Kind.GUESS_NUMBER]: ['520', '486', '610', '555', '498', '530', '575', '505'],
  [Kind.TEXT_REPLY]: [
    '第一次做蛋糕，打发的时候溅了一厨房，可是一点都不后悔。',
    '给女儿烤的生日蛋糕塌了，她说像火山，特别喜欢！',
    '忘了放泡打粉，麦芬变成了石头，邻居家的狗都不理。',
    '跟着视频做的第一盘曲奇，烤箱门口守了二十分钟。',
    '妈妈说我揉面像打拳，出来的吐司倒是真软。',
  ],
  [Kind.TRIAL_APPLY]: ['我想试用这款模具，会认真写报告！'],
  [Kind.POINT_RANK_APPLY]: ['我想申请试用'],
  [Kind.IMAGE_REPLY]: [
    '小小的厨房，大大的烤箱',
    '台面只有一米二，也能做六寸蛋糕',
    '新换的瓷砖，做面包心情都好',
    '厨房朝南，下午的光最好看',
  ],
  [Kind.WISH_CARD]: [
    '新的一年想学会做可颂，一层一层都酥到掉渣。',
    '希望明年能开一家自己的小面包店。',
    '给爸妈各做一个生日蛋糕，不再去店里订。',
    '把 Panquo 上收藏的方子都做一遍！',
    '愿每一炉都不塌、不裂、不回缩。',
  ],
  [Kind.WOMEN_DAY]: [
    '妈妈，今天的蛋糕我来做，你只管吃。',
    '给最好的闺蜜：愿你永远有糖吃。',
    '亲爱的老师，谢谢你教我揉出第一张膜。',
  ],
}

const fewer = 10
/** The wish board has room for so many and a few more. */
const many = 22

/** All entries, also of content that has been deleted since, the newest first. */
export const entries = ownState((state) => {
  const bakers = bakersIn(state)
  // What members have published since the start is in no contest by itself.
  const isSample = ({ contentId, clientId }: Recipe | Dish) => contentId < FIRST_NEW_ID && bakers.includes(clientId)
  const works: Record<number, (Recipe | Dish)[]> = {
    [Mode.RECIPE]: publishedRecipes({ state }).filter(isSample),
    [Mode.DISH]: contentsOf({ state }, kinds.dish).filter(isSample),
  }
  let id = FIRST_ENTRY
  const entry = (
    activityContentId: number,
    i: number,
    entered: Pick<Entry, 'clientId' | 'contentId' | 'text' | 'image'>,
  ): Entry => ({
    ...entered,
    contentActivityComponentId: id++,
    activityContentId,
    createTime: hoursAgo(30 + i * 7),
    normalVoteNum: Math.round(60 * 0.85 ** i) + ((i * 13) % 7),
    // Experts judge what was baked.
    expertVoteNum: i % 3 && !entered.text ? 20 + ((i * 17) % 50) : 0,
    isCandidate: i % 2 === 0,
  })
  const menus = [9003, 9006, 9001, 9011].map((contentId, i) =>
    entry(COLLECTION_ACTIVITY, i, { contentId, clientId: state.contents.get(contentId)?.clientId ?? 0 }),
  )
  const others = activities.flatMap(({ contentId: activityId, kind, mode, phase, index }) =>
    Array.from({ length: kind === Kind.WISH_CARD && phase === 'voting' ? many : fewer }, (_, i) => {
      const work = mode && works[mode].at((index * 3 + i) % works[mode].length)
      if (work) return entry(activityId, i, { contentId: work.contentId, clientId: work.clientId })
      const text = words[kind]?.at(i % (words[kind]?.length ?? 1))
      const image = scene([(['cupcake', 'pie', 'croissant', 'cake-berry'] as const)[i % 4]], index * 20 + i, 560, 560)
      return entry(activityId, i, {
        contentId: state.nextId++,
        clientId: bakers[(index + i) % bakers.length],
        text,
        image,
      })
    }),
  )
  return [...menus, ...others]
})

/** Whether nobody has deleted it. What is no content, a reply or a member, has words or a picture of its own. */
export const isThere = ({ state }: Call, { contentId, text, image }: Entry) =>
  text !== undefined || image !== undefined || state.contents.has(contentId)

export const entriesOf = (call: Call, activityId: number) =>
  entries(call).filter((entry) => entry.activityContentId === activityId && isThere(call, entry))

const total = ({ normalVoteNum, expertVoteNum }: Entry) => normalVoteNum + expertVoteNum

const byVotes = (a: Entry, b: Entry) => b.normalVoteNum - a.normalVoteNum

/** The orders in which the app asks for them. */
export const orders: Record<string, (call: Call, entries: Entry[]) => Entry[]> = {
  createTime: (_, list) => list,
  floorNum: (_, list) => list,
  voteNum: (_, list) => [...list].sort(byVotes),
  voteRank: (_, list) => [...list].sort((a, b) => total(b) - total(a)),
  point: (call, list) => [...list].sort((a, b) => pointOf(call, b) - pointOf(call, a)),
  candidate: (_, list) => list.filter(({ isCandidate }) => isCandidate),
  '': (_, list) => [...list].sort(byVotes),
}

function pointOf(call: Call, { clientId }: Entry) {
  const member = call.state.members.get(clientId)
  return member ? balance({ state: call.state, member }, 'point') + ((clientId * 37) % 900) : 0
}

export const hasShared = (call: Call, activityId: number) => !!has(call, 'activity/share', activityId)

const lucky = ({ contentActivityComponentId: id }: Entry) => 100_000 + ((id * 7919) % 900_000)

const LUCKY: number[] = [Kind.UPLOAD_LUCKY_NUMBER, Kind.SHARED_LUCKY_NUMBER, Kind.ENTRY_LUCKY_NUMBER]
const ASSISTS: number[] = [Kind.FRIEND_ASSIST, Kind.FRIEND_ASSIST_ALT]

function tipOf(entry: Entry, { kind, title, picture }: ActivityRecord) {
  if (kind === Kind.GUESS_NUMBER) return Number(entry.text) > 512 ? '再轻一点点' : '再重一点点'
  if (kind === Kind.ENTRY_LUCKY_NUMBER) return `你的幸运号码是 ${lucky(entry)}`
  if (ASSISTS.includes(kind)) return assistPoster(title, picture, entry.clientId)
}

/** An entry as the app reads it, whatever kind of activity it belongs to. */
export function entryRow(call: Call, entry: Entry) {
  const { isCandidate, text, image, ...own } = entry
  const activity = activities.find(({ contentId }) => contentId === entry.activityContentId)
  const siblings = entriesOf(call, entry.activityContentId)
  const content = call.state.contents.get(entry.contentId)
  const above = siblings.map(({ normalVoteNum }) => normalVoteNum).filter((votes) => votes > entry.normalVoteNum)
  const isShared = hasShared(call, entry.activityContentId)
  return {
    ...(content
      ? contentRow(call, content)
      : { type: REPLY, coverTitle: activity?.title, coverSummary: text, coverImage: image, image: [image] }),
    ...authorOf(call, entry.clientId),
    ...own,
    images: content && 'images' in content ? content.images : [image ?? content?.image],
    hasNormalVote: !!has(call, 'activity/vote', entry.contentActivityComponentId),
    voteNum: total(entry),
    voteRankDistance: above.length ? Math.min(...above) - entry.normalVoteNum : 0,
    floorNum: siblings.length - siblings.indexOf(entry),
    luckyNum: activity && LUCKY.includes(activity.kind) ? lucky(entry) : 0,
    point: activity?.kind === Kind.WOMEN_DAY ? entry.normalVoteNum * 13 : pointOf(call, entry),
    isShowTip: Number(isShared),
    tip: activity && tipOf(entry, activity),
    activityAwardType: activity?.kind,
    activityPrefixTitle: activity?.title ?? '',
    shareTitle: '送给你一句祝福',
    isSelf: entry.clientId === call.visitor?.clientId,
    isShowRank: isShared,
    isVote: activity?.kind === Kind.CARNIVAL_CONTEST && !!call.visitor && votesOf(call, entry.activityContentId) > 0,
  }
}

/** How many entries of the activity the visitor has voted for. */
export const votesOf = (call: Call, activityId: number) => {
  const voted = new Set(
    allMarks(call, 'activity/vote').flatMap(({ clientId, id }) => (clientId === call.visitor?.clientId ? [id] : [])),
  )
  return entriesOf(call, activityId).filter((entry) => voted.has(entry.contentActivityComponentId)).length
}
