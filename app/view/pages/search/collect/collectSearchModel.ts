import type { Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import type { SearchRecipeRow } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'

/** The kinds of what can be collected, by the index of their tab. */
const KINDS = [
  { name: 'recipe', path: '/client/searchCollectRecipe' },
  { name: 'collection', path: '/client/searchCollectCollection' },
  { name: 'question', path: '/client/searchCollectQuestion' },
  { name: 'article', path: '/client/searchCollectArticle' },
] as const

type Kind = (typeof KINDS)[number]
interface Answer {
  list: Record<Kind['name'], Page<SearchRecipeRow>>
}

const open = (owner: Owner, { name, path }: Kind, keyword: string) =>
  new PageHelper(owner, withQuery(path, { keyword }), ({ list }: Answer) => ({
    data: list[name].data.map((row): SearchItem => ({ ...toSearchItem(row), keyword })),
    count: list[name].count,
  }))

/** What the user has collected. */
export const collectSearchModel = Models.createClass({
  /** What the field holds. */
  value: '',
  index: 0,
  /** By the index of the tab. */
  lists: slot<SearchList<SearchItem>[]>(),

  initialize() {
    const index = Number(this.getQueryArgv('index'))
    if (KINDS[index]) this.index = index
    this.clear()
  },

  clear() {
    this.lists = KINDS.map((kind) => new SearchList(this, (keyword) => open(this, kind, keyword)))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  /** Searches in the selected tab, or selects another one. Without a keyword all tabs are empty. */
  fetch(index?: number) {
    this.index = index ?? this.index
    const keyword = toKeyword(this.value)
    if (!keyword.trim()) this.clear()
    this.change()
    return this.lists[this.index].search(keyword)
  },

  /** Nothing before the first search. */
  getContent() {
    return this.lists[this.index].list?.get()
  },

  /** The tab has what the field asks for. */
  isSearched() {
    return this.lists[this.index].keyword === toKeyword(this.value)
  },
})
export type collectSearchModel = InstanceType<typeof collectSearchModel>
