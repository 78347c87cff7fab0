import { linkRow, type Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import type { Activity } from '../activityTypes'

type Listed = Pick<Activity, 'contentId' | 'coverImage' | 'coverTitle' | 'coverSummary' | 'activityEndTime'>

const toItem = (activity: Listed & { type: number }) => linkRow(activity)

export type ActivityItem = Immutable<ReturnType<typeof toItem>>

/** All activities, in the order of the service. */
export const allActivityModel = Models.createClass({
  list: slot<PageHelper<ReturnType<typeof toItem>>>(),

  initialize() {
    // The service wants the word where the address names no content.
    const contentId = this.getSegment(1) ?? 'null'
    this.list = new PageHelper(
      withQuery('/activity/getActivitys', { contentId }),
      ({ data, count }: Page<Listed & { type: number }>) => ({ count, data: data.map(toItem) }),
    )
  },

  fetchComponent() {
    return this.list.fetch(() => this.change())
  },
  fetchComponentMore() {
    return this.list.fetchNext(() => this.change())
  },
  getComponentData() {
    return this.list.get()
  },
})
