import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { getBoardLook } from '../board/boardLooks'
import { createEntriesParser } from '../entryLists'

/** All wishes or greetings of an activity, newest first. The activity's id comes from the screen's URL. */
export const allActivityWishsModel = createListModel((screen) => {
  const query = { contentId: screen.getSegment(1), listMode: 'createTime' }
  const { cardPath } = getBoardLook(screen.__controller.__url)
  return new PageHelper(
    screen,
    withQuery('/activity/getComponent', query),
    createEntriesParser(({ contentActivityComponentId: id }) => `${cardPath}/${id}`),
  )
})
export type allActivityWishsModel = InstanceType<typeof allActivityWishsModel>
