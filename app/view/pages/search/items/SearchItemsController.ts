import { Controllers } from '@/core/framework/createClass'
import { contentModel } from '@/core/share/contentModel'
import { SearchGoodsView } from './SearchGoodsView'
import { searchModel } from './searchModel'

/** The page for searching products that are sold in online shops outside the app. */
export const SearchItemsController = Controllers.createClass({
  models: { searchModel, contentModel },
  passes: { searchModel: ['clearHistory'], contentModel: ['visitTaobao'] },

  initialize() {
    this.loadView(SearchGoodsView)
  },

  onShow() {
    this.searchModel.fetchHistory()
  },

  onKeywordChange(text: string) {
    this.searchModel.setValue(text)
    if (!text) this.searchModel.fetchHistory()
  },
  fetch(keyword?: string) {
    if (keyword) this.searchModel.setValue(keyword)
    return this.searchModel.fetch()
  },

  render() {
    const { searchModel } = this
    return {
      value: searchModel.value,
      itemData: searchModel.getItemData(),
      lastestData: searchModel.keywords.latest,
      popularData: searchModel.keywords.popular,
    }
  },
})
export type SearchItemsController = InstanceType<typeof SearchItemsController>
