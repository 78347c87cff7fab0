import { Controllers } from '@/core/framework/createClass'
import { CourseRemindView } from './CourseRemindView'
import { courseRemindModel } from './courseRemindModel'

/** The page with notifications about the user's courses. */
export const CourseRemindController = Controllers.createClass({
  models: { courseRemindModel },

  initialize() {
    this.loadView(CourseRemindView)
  },

  onShow() {
    this.courseRemindModel.fetch()
  },

  render() {
    return { remindData: this.courseRemindModel.get() }
  },
})
export type CourseRemindController = InstanceType<typeof CourseRemindController>
