import { Controllers } from '@/core/framework/createClass'
import { AllLessonsView } from './AllLessonsView'
import { allLessonModel } from './allLessonModel'
import { categoryLessonModel } from './categoryLessonModel'

/** Lists all courses of a category, or of a teacher if the URL contains `type=client`. */
export const AllLessonsController = Controllers.createClass({
  models: { allLessonModel, categoryLessonModel },

  initialize() {
    this.loadView(AllLessonsView)
  },
  onCreate() {
    this.getModel().fetch()
  },

  getModel() {
    const isTeacher = this.allLessonModel.getQueryArgv('type') === 'client'
    return isTeacher ? this.allLessonModel : this.categoryLessonModel
  },

  render() {
    return { data: this.getModel().get() }
  },
})
export type AllLessonsController = InstanceType<typeof AllLessonsController>
