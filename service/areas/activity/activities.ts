import { ActivityAwardTypeEnum as Kind, ActivityTypeEnum as Mode } from '@/view/shared/activityKinds'
import type { Scene } from '../../pictures/scenes'

/**
 * The phases of an activity (a contest or other campaign), in order: members join, the staff screens the entries,
 * members vote, the activity is over.
 */
const phases = ['join', 'screening', 'voting', 'ended'] as const
export type Phase = (typeof phases)[number]

interface SampleActivity {
  kind: number
  /**
   * What members join with: a dish (a post about a finished bake) or a recipe. Undefined if they join with a text, a
   * picture or nothing.
   */
  entryType?: number
  /** Matches the titles of the recipes or dishes that fit the activity. By default, all do. */
  entryTitlePattern?: RegExp
  title: string
  summary: string
  picture: Scene
}

/** One sample activity for each kind that the app knows. */
const sampleActivities: SampleActivity[] = [
  {
    kind: Kind.VOTE_WORKS,
    entryType: Mode.DISH,
    title: '家庭烘焙大赛',
    summary: '晒出你的拿手点心',
    picture: ['cupcake', 'trophy'],
  },
  {
    kind: Kind.UPLOAD_LUCKY_NUMBER,
    entryType: Mode.DISH,
    title: '晒作品抽幸运号',
    summary: '一份作品一次机会',
    picture: ['cupcake', 'ticket'],
  },
  { kind: Kind.GUESS_NUMBER, title: '猜猜面团有多重', summary: '猜中送厨房秤', picture: ['bread', 'balance-scale'] },
  { kind: Kind.TEXT_REPLY, title: '说说第一次烘焙', summary: '盖楼送好礼', picture: ['pancakes', 'speech-balloon'] },
  { kind: Kind.TRIAL_APPLY, title: '硅胶模具试用', summary: '免费试用 20 份', picture: ['cake-berry', 'wrapped-gift'] },
  { kind: Kind.POINT_RANK_APPLY, title: '达人试用榜', summary: 'Mulbo 越多越靠前', picture: ['doughnut', 'coin'] },
  {
    kind: Kind.CONTENT_WORKS,
    entryType: Mode.RECIPE,
    entryTitlePattern: /松饼|华夫饼|贝果|吐司/,
    title: '我家的早餐桌',
    summary: '分享一份早餐方子',
    picture: ['waffle', 'glass-of-milk'],
  },
  {
    kind: Kind.SHORTLIST_CONTEST,
    entryType: Mode.RECIPE,
    entryTitlePattern: /戚风/,
    title: '戚风挑战赛',
    summary: '谁家的戚风最高',
    picture: ['chiffon-vanilla', 'egg'],
  },
  {
    kind: Kind.SHARED_LUCKY_NUMBER,
    entryType: Mode.DISH,
    title: '分享看幸运号',
    summary: '好运分你一半',
    picture: ['pie', 'four-leaf-clover'],
  },
  { kind: Kind.IMAGE_REPLY, title: '晒晒你的厨房', summary: '一张图一句话', picture: ['cooking', 'camera'] },
  { kind: Kind.WISH_CARD, title: '新年心愿墙', summary: '写下你的烘焙心愿', picture: ['moon-cake', 'sparkles'] },
  { kind: Kind.WOMEN_DAY, title: '送她一句祝福', summary: '甜甜的话说给她听', picture: ['cake-berry', 'tulip'] },
  {
    kind: Kind.RECIPE_CONTEST,
    entryType: Mode.RECIPE,
    title: '创意食谱大赛',
    summary: '总奖金 10000 Mulbo',
    picture: ['tart-lemon', 'trophy'],
  },
  {
    kind: Kind.ENTRY_LUCKY_NUMBER,
    entryType: Mode.DISH,
    title: '每份作品都有号',
    summary: '分享后揭晓',
    picture: ['croissant', 'game-die'],
  },
  {
    kind: Kind.FRIEND_ASSIST,
    title: '助力赢烤箱',
    summary: '好友越多离烤箱越近',
    picture: ['baguette-bread', 'red-heart'],
  },
  {
    kind: Kind.HOT_CONTEST,
    entryType: Mode.DISH,
    entryTitlePattern: /曲奇/,
    title: '最美曲奇评选',
    summary: '给喜欢的曲奇点赞',
    picture: ['cookie', 'butter'],
  },
  {
    kind: Kind.HOT_CONTEST_ALT,
    entryType: Mode.RECIPE,
    entryTitlePattern: /吐司|可颂|贝果|法棍|碱水|面包/,
    title: '最香面包评选',
    summary: '你的面包有多香',
    picture: ['bread', 'fire'],
  },
  {
    kind: Kind.CARNIVAL_CONTEST,
    entryType: Mode.RECIPE,
    title: '烘焙嘉年华决赛',
    summary: '选出你心中的冠军',
    picture: ['birthday-cake', 'crown'],
  },
  {
    kind: Kind.FRIEND_ASSIST_ALT,
    title: '助力赢厨师机',
    summary: '喊上好友一起来',
    picture: ['bagel', 'party-popper'],
  },
]

export interface Activity extends SampleActivity {
  contentId: number
  phase: Phase
  /** Position in `activities`. */
  index: number
}

const FIRST_ID = 9902

/**
 * Each sample activity four times, once in each phase. For example, 9902 to 9905 are the first activity: open for
 * entries, in screening, in voting, and over.
 */
export const activities: Activity[] = sampleActivities.flatMap((sample, i) =>
  phases.map((phase, j) => {
    const index = i * phases.length + j
    return { ...sample, phase, index, contentId: FIRST_ID + index }
  }),
)

const HOURS_PER_DAY = 24
/** Hours from now until joining ends, voting begins and the activity ends. Negative hours are in the past. */
export const deadlineHoursByPhase: Record<Phase, [join: number, vote: number, end: number]> = {
  join: [6 * HOURS_PER_DAY, 8 * HOURS_PER_DAY, 15 * HOURS_PER_DAY],
  screening: [-1 * HOURS_PER_DAY, 2 * HOURS_PER_DAY, 9 * HOURS_PER_DAY],
  voting: [-3 * HOURS_PER_DAY, -1 * HOURS_PER_DAY, 6 * HOURS_PER_DAY],
  ended: [-20 * HOURS_PER_DAY, -18 * HOURS_PER_DAY, -8 * HOURS_PER_DAY],
}

export const phaseNames: Record<Phase, string> = {
  join: '报名中',
  screening: '评审中',
  voting: '投票中',
  ended: '已结束',
}
