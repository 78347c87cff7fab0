import { Controllers } from '@/core/framework/createClass'
import { FaqListView } from './FaqListView'
import { faqTagListModel } from './faqTagListModel'
import { universityFaqModel } from './universityFaqModel'

/**
 * The questions about the course whose id is in the page's URL. Shows tags for frequent questions or, if the course has
 * no tags, a list of all questions.
 */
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
      data: faqTagListModel.isEmpty() ? universityFaqModel.get() : undefined,
      notReadReplyNums: faqTagListModel.notReadReplyNums,
    }
  },
})
export type FaqListController = InstanceType<typeof FaqListController>
