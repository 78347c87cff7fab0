import { Controllers } from '@/core/framework/createClass'
import { decode } from '@/core/router/url'
import { collectSearchModel } from './collectSearchModel'
import { SearchCollectView } from './SearchCollectView'

/** Searches what the user has collected. */
export const SearchCollectController = Controllers.createClass({
  models: { collectSearchModel },
  passes: { collectSearchModel: ['fetch'] },

  initialize() {
    this.loadView(SearchCollectView)
    this.collectSearchModel.value = decode(this.collectSearchModel.getSegment(1) ?? '')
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
      isSearched: collectSearchModel.isSearched(),
    }
  },
})
export type SearchCollectController = InstanceType<typeof SearchCollectController>
