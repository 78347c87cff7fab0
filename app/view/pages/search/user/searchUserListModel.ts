import type { FollowableUser } from '@/components/content/FollowClientCell'
import { followRowUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { createSearchResultParser } from '@/view/shared/searchTypes'

export const searchUserListModel = Models.createClass({
  results: declareField<SearchList<FollowableUser>>(),

  initialize() {
    const toRows = createSearchResultParser('client', (row) => ({ ...row, key: row.clientId }))
    this.results = new SearchList(this, '/search/getMoreClient', toRows)
  },

  fetch(text: string) {
    return this.results.search(removeQuotes(text))
  },

  /** Follows the user in the row with this key, or unfollows them. */
  follow(key: RowKey) {
    const { list } = this.results
    if (list) followRowUser(list, key, Number(key))
  },

  getMoreClientData() {
    return this.results.list?.get()
  },
})
export type searchUserListModel = InstanceType<typeof searchUserListModel>
