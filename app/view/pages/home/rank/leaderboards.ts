/** Ids of the leaderboards on the server. `MOON` stands for this month, `TOTLE` for all time. */
export const RankingListTypeEnum = {
  RECIPE_MOON: 1,
  RECIPE_TOTLE: 2,
  POINT_MOON: 3,
  POINT_TOTLE: 4,
  COURSE_DISH_TOTLE: 5,
  CHECK_IN_TOTLE: 6,
}

export interface Leaderboard {
  name: string
  /** Ids of the board's rankings: for this month and for all time, or only for all time. */
  rankingTypes: readonly number[]
  scoreLabel: string
  /** Explains to users how the score is counted. */
  tip?: string
  /** Path of the page that opens when a picture below a user is pressed. The content id is appended to it. */
  workPath: '/recipe/' | '/universityDish/'
  /** Value of the parameter `type` in the page's URL that selects this board. */
  typeParam?: string
}

const HOMEWORK_PAGE_PATH = '/universityDish/' as const

const { RECIPE_MOON, RECIPE_TOTLE, POINT_MOON, POINT_TOTLE, COURSE_DISH_TOTLE, CHECK_IN_TOTLE } = RankingListTypeEnum

export const leaderboards: readonly Leaderboard[] = [
  {
    name: '食谱榜',
    rankingTypes: [RECIPE_MOON, RECIPE_TOTLE],
    scoreLabel: '优秀食谱',
    tip: '官方推荐上首页的次数',
    workPath: '/recipe/',
  },
  {
    name: 'Mulbo榜',
    rankingTypes: [POINT_MOON, POINT_TOTLE],
    scoreLabel: '总获Mulbo',
    workPath: HOMEWORK_PAGE_PATH,
    typeParam: 'point',
  },
  {
    name: '学霸榜',
    rankingTypes: [COURSE_DISH_TOTLE],
    scoreLabel: '作业',
    workPath: HOMEWORK_PAGE_PATH,
    tip: '学习课程，交“成功”作业的次数（由系统判定）',
    typeParam: 'dish',
  },
  {
    name: '签到榜',
    rankingTypes: [CHECK_IN_TOTLE],
    scoreLabel: '签到天数',
    workPath: HOMEWORK_PAGE_PATH,
    typeParam: 'sign',
  },
]

/** Returns the index of the board for the parameter `type` in the page's URL. Defaults to the first board. */
export const getLeaderboardIndex = (typeParam: string | null) =>
  Math.max(
    0,
    leaderboards.findIndex((board) => typeParam && board.typeParam === typeParam),
  )
