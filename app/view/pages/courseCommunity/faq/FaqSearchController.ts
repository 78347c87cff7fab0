import { Controllers } from '@/core/framework/createClass'
import { FaqSearchView } from './FaqSearchView'
import { universityFaqModel } from './universityFaqModel'

/** Searches the questions about the course that the screen's address names. */
export const FaqSearchController = Controllers.createClass({
  models: { universityFaqModel },

  initialize() {
    this.loadView(FaqSearchView)
  },

  search(keyword: string) {
    return this.universityFaqModel.searchFaq(keyword)
  },
  fetchMore() {
    return this.universityFaqModel.searchFaqMore()
  },

  render() {
    const { universityFaqModel } = this
    return { data: universityFaqModel.getFaqSearchData(), keyword: universityFaqModel.results.keyword }
  },
})
export type FaqSearchController = InstanceType<typeof FaqSearchController>
