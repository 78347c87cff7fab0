import { pageOf } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { type Keywords, openKeywords } from '../Keywords'
import type { GoodsItem, GoodsRow } from './goods'

const toItem = (row: GoodsRow): GoodsItem => ({
  ...row,
  key: row.taobaoItemId,
  link: row.clickUrl,
  coverImage: row.pictUrl,
  price: row.zkFinalPrice,
  originPrice: row.reservePrice,
})

/** Goods of shops outside, and the keywords for them. */
export const searchModel = Models.createClass({
  keywords: slot<Keywords>(),
  /** What the field holds. */
  value: '',
  results: slot<SearchList<GoodsItem>>(),

  initialize() {
    this.keywords = openKeywords(this, 'goods')
    this.results = new SearchList(this, '/item/getByKeyword', pageOf(toItem))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  fetch() {
    return this.results.search(toKeyword(this.value))
  },

  /** Nothing until what the field holds is searched for. */
  getItemData() {
    return toKeyword(this.value) === this.results.keyword ? this.results.list?.get() : undefined
  },

  fetchHistory() {
    return this.keywords.fetch()
  },
  clearHistory() {
    return this.keywords.clear()
  },
})
export type searchModel = InstanceType<typeof searchModel>
