import { readTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { serviceTime } from '@/core/util/serviceTime'
import type { Activity } from './activityTypes'

export type Phase = 'join' | 'screening' | 'voting' | 'ended'

const timeOf = (activity: Immutable<Activity>, name: 'activityJoinTime' | 'activityVoteTime' | 'activityEndTime') =>
  readTime(activity.get(name) ?? '').getTime()

/** Where the activity stands. What is between joining and voting counts as screening even after its end. */
export function phaseOf(activity: Immutable<Activity>, now = serviceTime()): Phase {
  const join = timeOf(activity, 'activityJoinTime')
  if (join <= now && now < timeOf(activity, 'activityVoteTime')) return 'screening'
  if (now >= timeOf(activity, 'activityEndTime')) return 'ended'
  return now <= join ? 'join' : 'voting'
}

/** Whether the voting has begun. */
export const isVoting = (activity: Immutable<Activity>) => serviceTime() >= timeOf(activity, 'activityVoteTime')

/** Whether joining is over and voting has not begun. */
export const isScreening = (activity: Immutable<Activity>, now = serviceTime()) =>
  timeOf(activity, 'activityJoinTime') < now && now < timeOf(activity, 'activityVoteTime')
