import { Controllers } from '@/core/framework/createClass'
import { decodeSafely } from '@/core/router/url'
import { collectSearchModel } from './collectSearchModel'
import { SearchCollectView } from './SearchCollectView'

/** The page for searching the content that the user has collected (bookmarked). */
export const SearchCollectController = Controllers.createClass({
  models: { collectSearchModel },
  passes: { collectSearchModel: ['fetch'] },

  initialize() {
    this.loadView(SearchCollectView)
    this.collectSearchModel.value = decodeSafely(this.collectSearchModel.getSegment(1) ?? '')
  },

  /** Reloads the results when the user returns from the page of a result: they may have removed its bookmark. */
  onResume() {
    this.collectSearchModel.reload()
  },

  onKeywordChange(text: string) {
    this.collectSearchModel.setValue(text)
  },

  render() {
    const { collectSearchModel } = this
    return {
      value: collectSearchModel.value,
      index: collectSearchModel.index,
      content: collectSearchModel.getContent(),
      hasCurrentResults: collectSearchModel.hasCurrentResults(),
    }
  },
})
export type SearchCollectController = InstanceType<typeof SearchCollectController>
