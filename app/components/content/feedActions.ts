import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import type { Rows } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { contentModel } from '@/core/share/contentModel'
import type { FeedCellActions, FeedRow } from './FeedCell'
import { followAuthor, likeRow, type RowAction, rewardRow } from './rowActions'

const content = new contentModel()

/**
 * What users do with the posts of a list. Its model makes this once, and its view gives it to the cells:
 *
 *     initialize() { this.feedActions = feedActions(() => this.dishes) }
 *     <ListView {...listProps(dishes)} cell={FeedCell} action={feedActions} />
 *
 * `getRows` tells which list is on screen at the tap.
 */
export function feedActions(getRows: () => Rows<FeedRow>): FeedCellActions {
  const act = (action: RowAction, id: 'contentId' | 'clientId') => (key: RowKey) => {
    page.checkLogin(async () => {
      const rows = getRows()
      const isDone = await action(rows, key, rows.getItem(key).get(id))
      // Likes and rewards are among the tasks of the day.
      if (isDone && id === 'contentId') http.tryFetchRemind()
    })
  }
  return {
    like: act(likeRow, 'contentId'),
    reward: act(rewardRow, 'contentId'),
    follow: act(followAuthor, 'clientId'),
    visit: (contentId) => void page.checkLogin(() => content.visit(contentId), true),
  }
}
