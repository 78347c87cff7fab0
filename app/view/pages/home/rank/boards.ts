/** A leaderboard for each number that the service knows. */
export const RankingListTypeEnum = {
  RECIPE_MOON: 1,
  RECIPE_TOTLE: 2,
  POINT_MOON: 3,
  POINT_TOTLE: 4,
  COURSE_DISH_TOTLE: 5,
  CHECK_IN_TOTLE: 6,
}

export interface Board {
  name: string
  /** For this month and for all time, or one for both. */
  types: readonly number[]
  /** Stands before a user's score. */
  unit: string
  /** What counts on this board. */
  tip?: string
  /** Where the works of its users are shown. */
  workPath: '/recipe/' | '/universityDish/'
  /** What selects it in the page's address. */
  argument?: string
}

const HOMEWORK = '/universityDish/' as const

const { RECIPE_MOON, RECIPE_TOTLE, POINT_MOON, POINT_TOTLE, COURSE_DISH_TOTLE, CHECK_IN_TOTLE } = RankingListTypeEnum

export const boards: readonly Board[] = [
  {
    name: '食谱榜',
    types: [RECIPE_MOON, RECIPE_TOTLE],
    unit: '优秀食谱',
    tip: '官方推荐上首页的次数',
    workPath: '/recipe/',
  },
  { name: 'Mulbo榜', types: [POINT_MOON, POINT_TOTLE], unit: '总获Mulbo', workPath: HOMEWORK, argument: 'point' },
  {
    name: '学霸榜',
    types: [COURSE_DISH_TOTLE],
    unit: '作业',
    workPath: HOMEWORK,
    tip: '学习课程，交“成功”作业的次数（由系统判定）',
    argument: 'dish',
  },
  { name: '签到榜', types: [CHECK_IN_TOTLE], unit: '签到天数', workPath: HOMEWORK, argument: 'sign' },
]

/** The board that the page's address asks for, else the first. */
export const boardOf = (argument: string | null) =>
  Math.max(
    0,
    boards.findIndex((board) => argument && board.argument === argument),
  )
