import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { learnModel } from '../learnModel'
import { CoursewareScreen } from './CoursewareScreen'

/** The recipes of a course with their notes, to be read without a video. */
export const CoursewareController = Controllers.createClass({
  models: { learnModel },

  initialize() {
    this.loadView(whenLoaded(CoursewareScreen, ({ data }) => data))
  },
  onShow() {
    // Who comes from the lessons has it already.
    if (!this.learnModel.data) this.learnModel.fetch()
  },

  render() {
    const { data, course, contentId } = this.learnModel
    return { data, loading: course.loading, contentId }
  },
})
export type CoursewareController = InstanceType<typeof CoursewareController>
