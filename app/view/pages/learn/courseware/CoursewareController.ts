import { Controllers } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { learnModel } from '../learnModel'
import { CoursewareView } from './CoursewareView'

/** The recipes of a course with their notes, to be read without a video. */
export const CoursewareController = Controllers.createClass({
  models: { learnModel },

  initialize() {
    this.loadView(CoursewareView)
  },

  onCreate() {
    // Who comes from the lessons has it already.
    if (!this.learnModel.data) this.learnModel.fetch()
  },

  retry() {
    return this.learnModel.fetch(ask.onTap)
  },

  render() {
    const { data, hasFailed, contentId } = this.learnModel
    return { data, hasFailed, contentId }
  },
})
export type CoursewareController = InstanceType<typeof CoursewareController>
