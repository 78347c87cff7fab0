import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { followsPurchases } from '@/core/purchase/purchase'
import { learnModel } from '../learnModel'
import { CoursewareScreen } from './CoursewareScreen'

/** The recipes of a course with their notes, to be read without a video. */
export const CoursewareController = Controllers.createClass({
  uses: [followsPurchases],
  models: { learnModel },

  initialize() {
    this.loadView(whenLoaded(CoursewareScreen, ({ data }) => data))
  },
  onShow() {
    this.onPurchase()
  },
  /** Who comes from the lessons has it already. */
  onPurchase() {
    if (!this.learnModel.isConfirmed()) this.learnModel.fetch()
  },

  render() {
    const { data, course, contentId } = this.learnModel
    return { data, loading: course.loading, contentId }
  },
})
export type CoursewareController = InstanceType<typeof CoursewareController>
