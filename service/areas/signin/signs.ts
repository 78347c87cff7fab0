import { memberState } from '../../ownState'
import { isNewcomer } from '../../records'
import { hoursAgo } from '../../shared/time'

/** How a member has signed in so far. */
export const signsOf = memberState((member) => ({
  todaySign: false,
  continueNum: isNewcomer(member) ? 0 : 3,
  /** The missed days. */
  missed: isNewcomer(member) ? [] : [hoursAgo(48), hoursAgo(96)],
  chance: 0,
  haveUsed: 0,
  leftBuyChance: 3,
  /** The days of the seven-day reward. */
  claimed: { today: false, count: isNewcomer(member) ? 0 : 6 },
}))
