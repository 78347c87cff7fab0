import { addKeyAndLink, createPageMapper } from '@/components/content/contentItem'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import type { Activity } from '../activityTypes'

type ListedActivity = Pick<Activity, 'contentId' | 'coverImage' | 'coverTitle' | 'coverSummary' | 'activityEndTime'>

const toActivityItem = (activity: ListedActivity & { type: number }) => addKeyAndLink(activity)

export type ActivityItem = Immutable<ReturnType<typeof toActivityItem>>

export const allActivityModel = createListModel((screen) => {
  // The server expects the text "null" if the screen's URL contains no id.
  const contentId = screen.getSegment(1) ?? 'null'
  return new PageHelper(screen, withQuery('/activity/getActivitys', { contentId }), createPageMapper(toActivityItem))
})
