import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import type { RowStore } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { contentModel } from '@/core/share/contentModel'
import type { FeedCellActions, FeedRow } from './FeedCell'
import { followAuthor, likeRow, type RowAction, rewardRow } from './rowActions'

const content = new contentModel()

/**
 * Creates the callbacks for the buttons of all posts in a list. The list's model should call this once, in
 * `initialize`, and the view passes the result on to `<ListView cell={FeedCell} action={…} />`.
 *
 * `getRows` is called when a button is pressed, and returns the list on screen, e.g. that of the selected tab.
 */
export function createFeedActions(getRows: () => RowStore<FeedRow>): FeedCellActions {
  const createCallback = (action: RowAction, id: 'contentId' | 'clientId') => (key: RowKey) => {
    page.checkLogin(async () => {
      const rows = getRows()
      const isDone = await action(rows, key, rows.getItem(key).get(id))
      // A like or a reward may complete one of the user's daily tasks: ask the server for the notice about it.
      if (isDone && id === 'contentId') http.tryFetchRemind()
    })
  }
  return {
    like: createCallback(likeRow, 'contentId'),
    reward: createCallback(rewardRow, 'contentId'),
    follow: createCallback(followAuthor, 'clientId'),
    visit: (contentId) => void page.checkLogin(() => content.visit(contentId), true),
  }
}
