import { Controllers } from '@/core/framework/createClass'
import { decode } from '@/core/router/url'
import { SearchUserView } from './SearchUserView'
import { searchUserListModel } from './searchUserListModel'

/** Searches users. */
export const SearchUserController = Controllers.createClass({
  models: { searchUserListModel },
  passes: { searchUserListModel: ['follow'] },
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

  render() {
    return {
      defaultValue: this.defaultValue,
      userData: this.searchUserListModel.getMoreClientData(),
    }
  },
})
export type SearchUserController = InstanceType<typeof SearchUserController>
