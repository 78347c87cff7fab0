/** Today's sign-in, and what the user can still draw on the lucky wheel. */
export interface SignData {
  /** Absent until the service has answered. */
  clientId?: number
  clientImage?: string
  todaySign: boolean
  /** Days signed in a row. */
  continueNum?: number
  /** The share of members that the user is ahead of, as shown. */
  continueRate?: number | string
  /** Missed days that can still be signed, and what one of them costs in Mulbo. */
  missNum?: number
  patchSignPoint?: number
  /** The missed days: "yyyy-MM-dd hh:mm:ss". */
  patchSignTime?: string[]
  /** The free draws of today, and how many draws were used. */
  chance?: number
  haveUsed?: number
  /** The draws that can still be bought today, and what one of them costs in Mulbo. */
  leftBuyChance?: number
  buySignPoint?: number
  /** Not 0 marks the way to the tasks. */
  taskCount?: number
}

/** Somebody who has won on the wheel today. */
export interface TopTaskWinner {
  pointSignActivityTaskClientId: number
  clientId: number
  clientImage: string
  clientName: string
  /** The Mulbo won. */
  point: number
}

/** What the lucky wheel brings: Mulbo, nothing, or a task of some kind. Any other number is a task, too. */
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

export interface DrawnTask {
  /** A `SignTaskType`. */
  type: number
  title: string
  /** The Mulbo that the task pays. */
  point: number
  /** Where the task is done. */
  link?: string
}

/** The reward for seven days of use. */
export interface SevenSignData {
  /** Today's reward has been claimed. */
  todaySign: boolean
  isShow: boolean
  /** Days claimed so far. */
  continueNum: number
  /** The Mulbo of each day. */
  signPoint: number[]
  todayPoint: number
}
