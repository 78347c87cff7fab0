import type { Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { found, type SearchRecipeRow } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'

interface CookAnswer {
  cookClient: { recipe: Page<SearchRecipeRow> }
}

/** The recipes of one author: all, or those that a keyword finds. */
export const searchClientModel = Models.createClass({
  /** What the field holds. */
  value: '',
  isSearch: false,
  all: slot<PageHelper<SearchItem>>(),
  results: slot<SearchList<SearchItem>>(),

  initialize() {
    const clientId = this.getSegment(2)
    this.all = new PageHelper(this, withQuery('/client/getRecipe', { clientId }), ({ cookClient }: CookAnswer) => ({
      data: cookClient.recipe.data.map(toSearchItem),
      count: cookClient.recipe.count,
    }))
    const path = withQuery('/search/getMoreRecipe', { sort: 'client', clientId })
    this.results = new SearchList(this, path, found('recipe', toSearchItem))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  /** Without a keyword all recipes are there again. */
  fetch() {
    this.isSearch = toKeyword(this.value).trim() !== ''
    if (this.isSearch) return this.results.search(this.value)
    this.change()
    return this.all.fetch()
  },

  getData() {
    const list = this.isSearch ? this.results.list : this.all
    return list?.get()
  },

  /** The list has what the field asks for. */
  isSearched() {
    return this.isSearch && this.results.keyword === this.value
  },
})
export type searchClientModel = InstanceType<typeof searchClientModel>
