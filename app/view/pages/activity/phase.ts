import { parseServerTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import type { Activity } from './activityTypes'

export type ActivityPhase = 'join' | 'screening' | 'voting' | 'ended'

const parseActivityTime = (
  activity: Immutable<Activity>,
  name: 'activityJoinTime' | 'activityVoteTime' | 'activityEndTime',
) => parseServerTime(activity.get(name) ?? '').getTime()

/**
 * Returns the activity's current phase. Between the deadline for joining and the start of the vote, it's 'screening',
 * even if the activity's end time has passed.
 */
export function getPhase(activity: Immutable<Activity>, now = getServerTime()): ActivityPhase {
  const join = parseActivityTime(activity, 'activityJoinTime')
  if (join <= now && now < parseActivityTime(activity, 'activityVoteTime')) return 'screening'
  if (now >= parseActivityTime(activity, 'activityEndTime')) return 'ended'
  return now <= join ? 'join' : 'voting'
}

/** Whether the vote has started. Stays true after the activity has ended. */
export const hasVotingStarted = (activity: Immutable<Activity>) =>
  getServerTime() >= parseActivityTime(activity, 'activityVoteTime')

/** Whether the entries are being reviewed: users can't join any more, and the vote hasn't started yet. */
export const isScreening = (activity: Immutable<Activity>, now = getServerTime()) =>
  parseActivityTime(activity, 'activityJoinTime') < now && now < parseActivityTime(activity, 'activityVoteTime')
