import { Controllers } from '@/core/framework/createClass'
import { FaqClientListView } from './FaqClientListView'
import { universityFaqModel } from './universityFaqModel'

/** What the user has asked about any course. */
export const FaqClientListController = Controllers.createClass({
  models: { universityFaqModel },
  passes: { universityFaqModel: ['like'] },

  initialize() {
    this.loadView(FaqClientListView)
  },

  onShow() {
    this.fetch()
  },
  /** New answers stay marked until the next visit. */
  async fetch() {
    if (await this.universityFaqModel.fetchByClient()) this.universityFaqModel.confirmReadClientFaq()
  },

  render() {
    return { data: this.universityFaqModel.get() }
  },
})
export type FaqClientListController = InstanceType<typeof FaqClientListController>
