import { Controllers } from '@/core/framework/createClass'
import { ClientCourseSearchView } from './ClientCourseSearchView'
import { liveClientCourseModel } from './liveClientCourseModel'

export const ClientCourseSearchController = Controllers.createClass({
  models: { liveClientCourseModel },
  passes: { liveClientCourseModel: ['search'] },

  initialize() {
    this.loadView(ClientCourseSearchView)
  },
  render() {
    return { searchData: this.liveClientCourseModel.getSearchData() }
  },
})
export type ClientCourseSearchController = InstanceType<typeof ClientCourseSearchController>
