import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { lookOf } from '../board/boardLooks'
import { readEntries } from '../entryLists'

/** All wishes or greetings of the activity that the screen's address names. */
export const allActivityWishsModel = listModel((screen) => {
  const query = { contentId: screen.getSegment(1), listMode: 'createTime' }
  const { card } = lookOf(screen.__controller.__url)
  return new PageHelper(
    screen,
    withQuery('/activity/getComponent', query),
    readEntries(({ contentActivityComponentId: id }) => `${card}/${id}`),
  )
})
export type allActivityWishsModel = InstanceType<typeof allActivityWishsModel>
