import type { Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent, ActivityEntry } from '@/view/shared/activity'
import { lookOf } from '../board/boardLooks'

/** All wishes or greetings of the activity that the screen's address names. */
export const allActivityWishsModel = Models.createClass({
  list: slot<PageHelper<ActivityEntry>>(),

  initialize() {
    const query = { contentId: this.getSegment(1), listMode: 'createTime' }
    const { card } = lookOf(this.__controller.__url)
    this.list = new PageHelper(
      withQuery('/activity/getComponent', query),
      ({ activity: { component } }: { activity: { component: Page<ActivityComponent> } }) => ({
        count: component.count,
        data: component.data.map((entry) => {
          const key = entry.contentActivityComponentId
          return { ...entry, key, link: `${card}/${key}` }
        }),
      }),
    )
  },

  fetch() {
    return this.list.fetch(() => this.change())
  },
  fetchMore() {
    return this.list.fetchNext(() => this.change())
  },
  get() {
    return this.list.get()
  },
})
export type allActivityWishsModel = InstanceType<typeof allActivityWishsModel>
