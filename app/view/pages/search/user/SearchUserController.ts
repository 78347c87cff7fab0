import { Controllers } from '@/core/framework/createClass'
import { decodeSafely } from '@/core/router/url'
import { SearchUserView } from './SearchUserView'
import { searchUserListModel } from './searchUserListModel'

/** The page for searching users by name. The initial keyword is in its URL. */
export const SearchUserController = Controllers.createClass({
  models: { searchUserListModel },
  passes: { searchUserListModel: ['follow'] },
  defaultValue: '',

  initialize() {
    this.loadView(SearchUserView)
    this.defaultValue = decodeSafely(this.searchUserListModel.getSegment(2) ?? '')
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
