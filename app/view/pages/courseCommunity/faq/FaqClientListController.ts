import { Controllers } from '@/core/framework/createClass'
import { FaqClientListView } from './FaqClientListView'
import { universityFaqModel } from './universityFaqModel'

/** Lists the user's own questions about all courses. */
export const FaqClientListController = Controllers.createClass({
  models: { universityFaqModel },
  passes: { universityFaqModel: ['like'] },

  initialize() {
    this.loadView(FaqClientListView)
  },

  onShow() {
    this.fetch()
  },
  /**
   * Loads the questions, then tells the server that the user has read all answers. The rows don't change, so new
   * answers stay highlighted until the next visit.
   */
  async fetch() {
    if (await this.universityFaqModel.fetchByClient()) this.universityFaqModel.confirmReadClientFaq()
  },

  render() {
    return { data: this.universityFaqModel.get() }
  },
})
export type FaqClientListController = InstanceType<typeof FaqClientListController>
