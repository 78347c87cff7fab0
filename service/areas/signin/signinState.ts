import type { ApiCall } from '../../apiCall'
import { isNewMember } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'

const REWARD_ROUND_DAYS = 7
/** Number of days in a row on which the sample members have checked in and claimed the reward. */
const SAMPLE_STREAK_DAYS = 6

/** Fields that are reset every day: whether the member has checked in, and their draws on the lucky wheel. */
const createDailyFields = () => ({
  day: formatHoursAgo(0).slice(0, 10),
  todaySign: false,
  chance: 0,
  haveUsed: 0,
  leftBuyChance: 3,
})

const getMemberSigninState = createMemberStateGetter((member) => ({
  ...createDailyFields(),
  continueNum: isNewMember(member) ? 0 : SAMPLE_STREAK_DAYS,
  /** Days on which the member hasn't checked in. */
  missed: isNewMember(member)
    ? []
    : [formatHoursAgo(24 * (SAMPLE_STREAK_DAYS + 1)), formatHoursAgo(24 * (SAMPLE_STREAK_DAYS + 2))],
  /**
   * Daily rewards, in rounds of seven days: whether the member has claimed today's reward, and how many they have
   * claimed in this round.
   */
  claimed: { today: false, count: isNewMember(member) ? 0 : SAMPLE_STREAK_DAYS },
}))

/**
 * Returns the state of the member's daily check-in. The first call on a new day resets the daily fields, and also the
 * number of consecutive days if the member has missed a day.
 */
export function getSigninState(call: ApiCall) {
  const own = getMemberSigninState(call)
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
