import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { learnModel } from '../learnModel'
import { CoursewareScreen } from './CoursewareScreen'

/** Page with the recipes and notes of a course, for reading without the videos. */
export const CoursewareController = Controllers.createClass({
  uses: [purchaseUpdatesMixin],
  models: { learnModel },

  initialize() {
    this.loadView(withLoadingPage(CoursewareScreen, ({ data }) => data))
  },
  onShow() {
    this.onPurchase()
  },
  /**
   * Called when the page is shown, and when a purchase starts, ends or is confirmed. Loads the course again if it
   * contains only free previews: the full content may be available by now.
   */
  onPurchase() {
    if (!this.learnModel.hasFullContent()) this.learnModel.fetch()
  },

  render() {
    const { data, course, contentId } = this.learnModel
    return { data, loading: course.loading, contentId }
  },
})
export type CoursewareController = InstanceType<typeof CoursewareController>
