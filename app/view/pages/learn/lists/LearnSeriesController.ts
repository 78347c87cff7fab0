import { Controllers } from '@/core/framework/createClass'
import { allLessonModel } from './allLessonModel'
import { LearnSeriesView } from './LearnSeriesView'

/** What a learner can open of a series. */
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
