/** The user's daily check-in ("sign-in" in the API), and the draws that they have left on the lucky wheel. */
export interface SignData {
  clientId?: number
  clientImage?: string
  todaySign: boolean
  /** Number of consecutive days with a check-in. */
  continueNum?: number
  /** Number or percentage of members whom this user is ahead of, e.g. "68%". It's shown as the server sends it. */
  continueRate?: number | string
  /** Number of missed days that the user can still make up for, and the price of each in Mulbo (the app's points). */
  missNum?: number
  patchSignPoint?: number
  /** The missed days, as "yyyy-MM-dd hh:mm:ss". */
  patchSignTime?: string[]
  /** Number of draws that the user has today, free and bought ones, and how many of them are used. */
  chance?: number
  haveUsed?: number
  /** Number of draws that the user can still buy today, and the price of each in Mulbo. */
  leftBuyChance?: number
  buySignPoint?: number
  /** Number on the badge of the button that opens the tasks. 0 hides the badge. */
  taskCount?: number
}

/** A user who won something on the lucky wheel today. */
export interface TopTaskWinner {
  pointSignActivityTaskClientId: number
  clientId: number
  clientImage: string
  clientName: string
  /** Number of Mulbo (points) that the user won. */
  point: number
}

/**
 * Results of a draw on the lucky wheel: points, nothing, or a task that earns points, such as liking a post. Numbers
 * that aren't listed here are tasks, too.
 */
export const SignTaskType = {
  prize5000: 1,
  prize1000: 2,
  prize88: 4,
  nothing: 8,
  reward: 5,
  like: 7,
  follow: 9,
  share: 10,
  dish: 12,
} as const

export interface WheelDrawResult {
  /** One of the numbers in `SignTaskType`, or that of another task. */
  type: number
  title: string
  /** Number of Mulbo (points) that the user earns with the task. */
  point: number
  /** Link to the page where the task is completed, if there is one. */
  link?: string
}

/** Points (Mulbo) that the user can claim on each of seven days. */
export interface SevenSignData {
  /** Whether the user has claimed today's reward. */
  todaySign: boolean
  isShow: boolean
  /** Number of days claimed so far. */
  continueNum: number
  /** Points for the first day, the second day, and so on. */
  signPoint: number[]
  todayPoint: number
}
