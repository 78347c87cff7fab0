import { Controllers } from '@/core/framework/createClass'
import { FaqSearchView } from './FaqSearchView'
import { universityFaqModel } from './universityFaqModel'

/** The page to search the questions about the course whose id is in the page's URL. */
export const FaqSearchController = Controllers.createClass({
  models: { universityFaqModel },
  passes: { universityFaqModel: ['searchFaq'] },

  initialize() {
    this.loadView(FaqSearchView)
  },

  render() {
    const { universityFaqModel } = this
    return { data: universityFaqModel.getFaqSearchData(), keyword: universityFaqModel.results.keyword }
  },
})
export type FaqSearchController = InstanceType<typeof FaqSearchController>
