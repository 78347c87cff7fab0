import { Controllers } from '@/core/framework/createClass'
import { allLessonModel } from './allLessonModel'
import { LearnSeriesView } from './LearnSeriesView'

/** Lists the courses of a series. A tap opens the videos of a course directly, not its introduction. */
export const LearnSeriesController = Controllers.createClass({
  models: { lessonModel: allLessonModel },

  initialize() {
    this.loadView(LearnSeriesView)
  },
  onCreate() {
    this.lessonModel.fetch()
  },

  render() {
    return { data: this.lessonModel.get() }
  },
})
export type LearnSeriesController = InstanceType<typeof LearnSeriesController>
