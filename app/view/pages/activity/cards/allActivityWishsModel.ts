import type { Page } from '@/components/content/contentItem'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent } from '@/view/shared/activity'
import { lookOf } from '../board/boardLooks'

/** All wishes or greetings of the activity that the screen's address names. */
export const allActivityWishsModel = listModel((screen) => {
  const query = { contentId: screen.getSegment(1), listMode: 'createTime' }
  const { card } = lookOf(screen.__controller.__url)
  return new PageHelper(
    screen,
    withQuery('/activity/getComponent', query),
    ({ activity: { component } }: { activity: { component: Page<ActivityComponent> } }) => ({
      count: component.count,
      data: component.data.map((entry) => {
        const key = entry.contentActivityComponentId
        return { ...entry, key, link: `${card}/${key}` }
      }),
    }),
  )
})
export type allActivityWishsModel = InstanceType<typeof allActivityWishsModel>
