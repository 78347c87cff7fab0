import { ActivityAwardTypeEnum as Kind, ActivityTypeEnum as Mode } from '@/view/shared/activityKinds'
import type { Scene } from '../../pictures/scenes'

/** Where an activity stands: users join, the service chooses, users vote, it is over. */
const phases = ['join', 'screening', 'voting', 'ended'] as const
export type Phase = (typeof phases)[number]

interface Sample {
  kind: number
  /** What it is joined with. */
  mode?: number
  title: string
  line: string
  picture: Scene
}

/** An activity of each kind. */
const samples: Sample[] = [
  {
    kind: Kind.VOTE_WORKS,
    mode: Mode.DISH,
    title: '姜饼屋大赛',
    line: '晒出你的姜饼屋',
    picture: ['cookie', 'christmas-tree'],
  },
  {
    kind: Kind.UPLOAD_LUCKY_NUMBER,
    mode: Mode.DISH,
    title: '晒作品抽幸运号',
    line: '一份作品一次机会',
    picture: ['cupcake', 'ticket'],
  },
  { kind: Kind.GUESS_NUMBER, title: '猜猜面团有多重', line: '猜中送厨房秤', picture: ['bread', 'balance-scale'] },
  { kind: Kind.TEXT_REPLY, title: '说说第一次烘焙', line: '盖楼送好礼', picture: ['pancakes', 'speech-balloon'] },
  { kind: Kind.TRIAL_APPLY, title: '硅胶模具试用', line: '免费试用 20 份', picture: ['cake-berry', 'wrapped-gift'] },
  { kind: Kind.POINT_RANK_APPLY, title: '达人试用榜', line: 'Mulbo 越多越靠前', picture: ['doughnut', 'coin'] },
  {
    kind: Kind.CONTENT_WORKS,
    mode: Mode.RECIPE,
    title: '我家的早餐桌',
    line: '分享一份早餐方子',
    picture: ['waffle', 'glass-of-milk'],
  },
  {
    kind: Kind.SHORTLIST_CONTEST,
    mode: Mode.RECIPE,
    title: '戚风挑战赛',
    line: '谁家的戚风最高',
    picture: ['cake-matcha', 'egg'],
  },
  {
    kind: Kind.SHARED_LUCKY_NUMBER,
    mode: Mode.DISH,
    title: '分享看幸运号',
    line: '好运分你一半',
    picture: ['pie', 'four-leaf-clover'],
  },
  { kind: Kind.IMAGE_REPLY, title: '晒晒你的厨房', line: '一张图一句话', picture: ['cooking', 'camera'] },
  { kind: Kind.WISH_CARD, title: '新年心愿墙', line: '写下你的烘焙心愿', picture: ['moon-cake', 'sparkles'] },
  { kind: Kind.WOMEN_DAY, title: '送她一句祝福', line: '甜甜的话说给她听', picture: ['cake-berry', 'tulip'] },
  {
    kind: Kind.RECIPE_CONTEST,
    mode: Mode.RECIPE,
    title: '创意食谱大赛',
    line: '总奖金 10000 Mulbo',
    picture: ['tart-lemon', 'trophy'],
  },
  {
    kind: Kind.ENTRY_LUCKY_NUMBER,
    mode: Mode.DISH,
    title: '每份作品都有号',
    line: '分享后揭晓',
    picture: ['croissant', 'game-die'],
  },
  {
    kind: Kind.FRIEND_ASSIST,
    title: '助力赢烤箱',
    line: '好友越多离烤箱越近',
    picture: ['baguette-bread', 'red-heart'],
  },
  {
    kind: Kind.HOT_CONTEST,
    mode: Mode.DISH,
    title: '最美曲奇评选',
    line: '给喜欢的曲奇点赞',
    picture: ['cookie', 'butter'],
  },
  {
    kind: Kind.HOT_CONTEST_ALT,
    mode: Mode.RECIPE,
    title: '最香面包评选',
    line: '你的面包有多香',
    picture: ['bread', 'fire'],
  },
  {
    kind: Kind.CARNIVAL_CONTEST,
    mode: Mode.RECIPE,
    title: '烘焙嘉年华决赛',
    line: '选出你心中的冠军',
    picture: ['birthday-cake', 'crown'],
  },
  { kind: Kind.FRIEND_ASSIST_ALT, title: '助力赢厨师机', line: '喊上好友一起来', picture: ['bagel', 'party-popper'] },
]

export interface ActivityRecord extends Sample {
  contentId: number
  phase: Phase
  /** The next one. */
  index: number
}

const FIRST_ID = 9902

/** Each of them in every phase: the id of the first kind that users join is 9902, then they vote for it in 9904. */
export const activities: ActivityRecord[] = samples.flatMap((sample, i) =>
  phases.map((phase, j) => {
    const index = i * phases.length + j
    return { ...sample, phase, index, contentId: FIRST_ID + index }
  }),
)

const DAY = 24
/** In how many hours joining ends, voting begins and all is over. */
export const timetable: Record<Phase, [join: number, vote: number, end: number]> = {
  join: [6 * DAY, 8 * DAY, 15 * DAY],
  screening: [-1 * DAY, 2 * DAY, 9 * DAY],
  voting: [-3 * DAY, -1 * DAY, 6 * DAY],
  ended: [-20 * DAY, -18 * DAY, -8 * DAY],
}

export const phaseNames: Record<Phase, string> = {
  join: '报名中',
  screening: '评审中',
  voting: '投票中',
  ended: '已结束',
}
