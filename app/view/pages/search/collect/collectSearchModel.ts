import type { PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import type { SearchRecipeRow } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'

/** The types of content that can be collected, in the order of the tabs. `name` is their key in the response. */
const CONTENT_KINDS = [
  { name: 'recipe', path: '/client/searchCollectRecipe' },
  { name: 'collection', path: '/client/searchCollectCollection' },
  { name: 'question', path: '/client/searchCollectQuestion' },
  { name: 'article', path: '/client/searchCollectArticle' },
] as const

type ContentKind = (typeof CONTENT_KINDS)[number]
interface CollectSearchResponse {
  list: Record<ContentKind['name'], PaginatedResponse<SearchRecipeRow>>
}

/** Sets the link to the public page of a recipe list: the default link opens the page where its owner edits it. */
const toCollection = (row: SearchRecipeRow) => ({ ...toSearchItem(row), link: `/collection/${row.contentId}` })

const createResultList = (owner: ListOwner, { name, path }: ContentKind, keyword: string) => {
  const toItem = name === 'collection' ? toCollection : toSearchItem
  return new PageHelper(owner, withQuery(path, { keyword }), ({ list }: CollectSearchResponse) => ({
    data: list[name].data.map((row): SearchItem => ({ ...toItem(row), keyword })),
    count: list[name].count,
  }))
}

/** Searches the content that the user has collected (bookmarked). There is a tab for each type of content. */
export const collectSearchModel = Models.createClass({
  /** Text in the search field. */
  value: '',
  index: 0,
  /** The results in each tab, by index of the tab. */
  lists: declareField<SearchList<SearchItem>[]>(),

  initialize() {
    const index = Number(this.getQueryArgv('index'))
    if (CONTENT_KINDS[index]) this.index = index
    this.clear()
  },

  clear() {
    this.lists = CONTENT_KINDS.map((kind) => new SearchList(this, (keyword) => createResultList(this, kind, keyword)))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  fetch(index?: number) {
    this.index = index ?? this.index
    const keyword = removeQuotes(this.value)
    if (!keyword.trim()) this.clear()
    this.change()
    return this.lists[this.index].search(keyword)
  },

  /** Reloads the results in the selected tab, without searching for text that was typed since. */
  reload() {
    return this.lists[this.index].list?.fetch()
  },

  getContent() {
    return this.lists[this.index].list?.get()
  },

  /**
   * Returns whether the selected tab shows the results for the current text in the search field, not for an earlier
   * one.
   */
  hasCurrentResults() {
    return this.lists[this.index].keyword === removeQuotes(this.value)
  },
})
export type collectSearchModel = InstanceType<typeof collectSearchModel>
