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
