import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { decode } from '@/core/router/url'
import { SearchUserView } from './SearchUserView'
import { searchUserListModel } from './searchUserListModel'

/** Searches users. */
export const SearchUserController = Controllers.createClass({
  models: { searchUserListModel },
  defaultValue: '',

  initialize() {
    this.loadView(SearchUserView)
    this.defaultValue = decode(this.searchUserListModel.getSegment(2) ?? '')
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
  },

  fetchByKeyword(keyword: string) {
    return this.searchUserListModel.fetch(keyword)
  },
  fetchMore() {
    return this.searchUserListModel.fetchMore()
  },
  follow(key: RowKey) {
    this.searchUserListModel.follow(key)
  },

  render() {
    return {
      defaultValue: this.defaultValue,
      userData: this.searchUserListModel.getMoreClientData(),
    }
  },
})
export type SearchUserController = InstanceType<typeof SearchUserController>
