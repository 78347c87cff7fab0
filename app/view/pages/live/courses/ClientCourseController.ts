import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/page/location'
import { appliedCourses, type CourseTab, showAppliedCourses } from './appliedCourses'
import { ClientCourseView } from './ClientCourseView'

/** The courses that the user has enrolled in. */
export const ClientCourseController = Controllers.createClass({
  initialize() {
    this.loadView(ClientCourseView)
    showAppliedCourses({ change: () => this.__update() })
  },

  onCreate() {
    this.fetch('normal')
    this.fetch('unsubmited')
  },
  onResume() {
    this.onCreate()
  },
  fetch(tab: CourseTab) {
    return appliedCourses()[tab].fetch()
  },
  fetchMore(tab: CourseTab) {
    return appliedCourses()[tab].fetchNext()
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
