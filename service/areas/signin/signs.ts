import { memberState } from '../../ownState'
import { hoursAgo } from '../../shared/time'

/** How a member has signed in so far. */
export const signsOf = memberState(() => ({
  todaySign: false,
  continueNum: 3,
  /** The missed days. */
  missed: [hoursAgo(48), hoursAgo(96)],
  chance: 0,
  haveUsed: 0,
  leftBuyChance: 3,
  /** The days of the seven-day reward. */
  claimed: { today: false, count: 6 },
}))
