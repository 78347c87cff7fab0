import type { ApiCall } from '../../apiCall'
import { isNewMember } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'

const REWARD_ROUND_DAYS = 7

/** Fields that are reset every day. */
const createDailyFields = () => ({
  day: formatHoursAgo(0).slice(0, 10),
  todaySign: false,
  chance: 0,
  haveUsed: 0,
  leftBuyChance: 3,
})

const getStoredSigninState = createMemberStateGetter((member) => ({
  ...createDailyFields(),
  continueNum: isNewMember(member) ? 0 : 3,
  /** Days on which the member hasn't signed in. */
  missed: isNewMember(member) ? [] : [formatHoursAgo(48), formatHoursAgo(96)],
  /**
   * The separate seven-day reward: whether today's part has been claimed, and how many days have been claimed in this
   * round.
   */
  claimed: { today: false, count: isNewMember(member) ? 0 : 6 },
}))

/**
 * Returns the member's sign-in data. On the first call of a day it resets the daily fields, and the number of
 * consecutive days if the member missed a day.
 */
export function getSigninState(call: ApiCall) {
  const own = getStoredSigninState(call)
  const now = createDailyFields()
  if (own.day === now.day) return own
  const yesterday = formatHoursAgo(24)
  if (!own.todaySign || !yesterday.startsWith(own.day)) {
    own.continueNum = 0
    own.missed.unshift(yesterday)
  }
  own.claimed = { today: false, count: own.claimed.count % REWARD_ROUND_DAYS }
  return Object.assign(own, now)
}
