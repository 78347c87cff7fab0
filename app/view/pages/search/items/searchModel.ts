import { createPageMapper } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { getKeywordSuggestions, type KeywordSuggestions } from '../KeywordSuggestions'
import type { GoodsItem, GoodsRow } from './goods'

const toGoodsItem = (row: GoodsRow): GoodsItem => ({
  ...row,
  key: row.taobaoItemId,
  link: row.clickUrl,
  coverImage: row.pictUrl,
  price: row.zkFinalPrice.toFixed(2),
  originPrice: (row.reservePrice ?? row.zkFinalPrice).toFixed(2),
})

/** Searches products in online shops outside the app, and suggests keywords for them. */
export const searchModel = Models.createClass({
  keywords: declareField<KeywordSuggestions>(),
  /** Text in the search field. */
  value: '',
  results: declareField<SearchList<GoodsItem>>(),

  initialize() {
    this.keywords = getKeywordSuggestions(this, 'goods')
    this.results = new SearchList(this, '/item/getByKeyword', createPageMapper(toGoodsItem))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  fetch() {
    return this.results.search(removeQuotes(this.value))
  },

  /** Returns the results for the text in the search field, or undefined if the text has not been searched for yet. */
  getItemData() {
    return removeQuotes(this.value) === this.results.keyword ? this.results.list?.get() : undefined
  },

  fetchHistory() {
    return this.keywords.fetch()
  },
  clearHistory() {
    return this.keywords.clear()
  },
})
export type searchModel = InstanceType<typeof searchModel>
