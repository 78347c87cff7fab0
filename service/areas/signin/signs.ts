import type { Call } from '../../call'
import { memberState } from '../../ownState'
import { isNewcomer } from '../../records'
import { hoursAgo } from '../../shared/time'

const WEEK = 7

/** What begins anew each day. */
const today = () => ({ day: hoursAgo(0).slice(0, 10), todaySign: false, chance: 0, haveUsed: 0, leftBuyChance: 3 })

const signs = memberState((member) => ({
  ...today(),
  continueNum: isNewcomer(member) ? 0 : 3,
  /** The missed days. */
  missed: isNewcomer(member) ? [] : [hoursAgo(48), hoursAgo(96)],
  /** The days of the seven-day reward. */
  claimed: { today: false, count: isNewcomer(member) ? 0 : 6 },
}))

/** How a member has signed in so far. */
export function signsOf(call: Call) {
  const own = signs(call)
  const now = today()
  if (own.day === now.day) return own
  const yesterday = hoursAgo(24)
  if (!own.todaySign || !yesterday.startsWith(own.day)) {
    own.continueNum = 0
    own.missed.unshift(yesterday)
  }
  own.claimed = { today: false, count: own.claimed.count % WEEK }
  return Object.assign(own, now)
}
