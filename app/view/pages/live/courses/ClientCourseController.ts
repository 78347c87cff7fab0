import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/page/location'
import { followsPurchases } from '@/core/purchase/purchase'
import { appliedCourses, showAppliedCourses } from './appliedCourses'
import { ClientCourseView } from './ClientCourseView'

/** The courses that the user has enrolled in. */
export const ClientCourseController = Controllers.createClass({
  uses: [followsPurchases],

  initialize() {
    this.loadView(ClientCourseView)
    showAppliedCourses({ change: () => this.__update() })
  },

  onShow() {
    const { normal, unsubmited } = appliedCourses()
    normal.fetch()
    unsubmited.fetch()
  },

  onPurchase() {
    this.onShow()
  },

  render() {
    const { normal, unsubmited } = appliedCourses()
    return {
      normal: normal.get(),
      unsubmited: unsubmited.get(),
      beginsWithHomework: location.getQueryArgv('type', this.__url) === 'unsubmittedWork',
    }
  },
})
export type ClientCourseController = InstanceType<typeof ClientCourseController>
