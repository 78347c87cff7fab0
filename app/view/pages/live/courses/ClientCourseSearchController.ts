import { Controllers } from '@/core/framework/createClass'
import { ClientCourseSearchView } from './ClientCourseSearchView'
import { liveClientCourseModel } from './liveClientCourseModel'

export const ClientCourseSearchController = Controllers.createClass({
  models: { liveClientCourseModel },

  initialize() {
    this.loadView(ClientCourseSearchView)
  },
  search(keyword: string) {
    return this.liveClientCourseModel.search(keyword)
  },
  searchMore() {
    return this.liveClientCourseModel.searchMore()
  },
  render() {
    return { searchData: this.liveClientCourseModel.getSearchData() }
  },
})
export type ClientCourseSearchController = InstanceType<typeof ClientCourseSearchController>
