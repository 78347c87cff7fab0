import { linkRow, pageOf } from '@/components/content/contentItem'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import type { Activity } from '../activityTypes'

type Listed = Pick<Activity, 'contentId' | 'coverImage' | 'coverTitle' | 'coverSummary' | 'activityEndTime'>

const toItem = (activity: Listed & { type: number }) => linkRow(activity)

export type ActivityItem = Immutable<ReturnType<typeof toItem>>

/** All activities, in the order of the service. */
export const allActivityModel = listModel((screen) => {
  // The service wants the word where the address names no content.
  const contentId = screen.getSegment(1) ?? 'null'
  return new PageHelper(screen, withQuery('/activity/getActivitys', { contentId }), pageOf(toItem))
})
