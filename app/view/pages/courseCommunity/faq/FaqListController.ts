import { Controllers } from '@/core/framework/createClass'
import { FaqListView } from './FaqListView'
import { faqTagListModel } from './faqTagListModel'
import { universityFaqModel } from './universityFaqModel'

/** What is asked about a course: its tags or, where it has none, all questions. */
export const FaqListController = Controllers.createClass({
  models: { universityFaqModel, faqTagListModel },
  passes: { universityFaqModel: ['like'] },

  initialize() {
    this.loadView(FaqListView)
  },

  onShow() {
    this.fetch()
  },
  async fetch() {
    await this.faqTagListModel.fetch()
    if (this.faqTagListModel.isEmpty()) await this.universityFaqModel.fetch()
  },

  render() {
    const { universityFaqModel, faqTagListModel } = this
    return {
      contentId: universityFaqModel.contentId,
      tagData: faqTagListModel.getData(),
      /** Nothing while the course has tags. */
      data: faqTagListModel.isEmpty() ? universityFaqModel.get() : undefined,
      notReadReplyNums: faqTagListModel.notReadReplyNums,
    }
  },
})
export type FaqListController = InstanceType<typeof FaqListController>
