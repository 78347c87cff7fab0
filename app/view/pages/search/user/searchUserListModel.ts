import type { FollowClient } from '@/components/content/FollowClientCell'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { found } from '@/view/shared/searchTypes'

/** The users with such a name. */
export const searchUserListModel = Models.createClass({
  results: slot<SearchList<FollowClient>>(),

  initialize() {
    const toRows = found('client', (row) => ({ ...row, key: row.clientId }))
    this.results = new SearchList(this, '/search/getMoreClient', toRows)
  },

  fetch(text: string) {
    return this.results.search(toKeyword(text))
  },

  /** Follows the user, or ends that. */
  follow(key: RowKey) {
    const { list } = this.results
    if (list) followRow(list, key, Number(key))
  },

  /** Nothing before the first search. */
  getMoreClientData() {
    return this.results.list?.get()
  },
})
export type searchUserListModel = InstanceType<typeof searchUserListModel>
