import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { appliedCoursesModel } from './appliedCourses'
import { ClientCourseView } from './ClientCourseView'

/** The page with the courses that the user has enrolled in. */
export const ClientCourseController = Controllers.createClass({
  uses: [purchaseUpdatesMixin],
  models: { appliedCoursesModel },

  initialize() {
    this.loadView(ClientCourseView)
  },

  onShow() {
    this.appliedCoursesModel.fetch()
  },

  onPurchase() {
    this.appliedCoursesModel.fetch()
  },

  render() {
    const { normal, unsubmited } = this.appliedCoursesModel.lists
    return {
      normal: normal.get(),
      unsubmited: unsubmited.get(),
      opensHomeworkTab: location.getQueryArgv('type', this.__url) === 'unsubmittedWork',
    }
  },
})
export type ClientCourseController = InstanceType<typeof ClientCourseController>
