import type { PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { createSearchResultParser, type SearchRecipeRow } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'

interface ClientRecipesResponse {
  cookClient: { recipe: PaginatedResponse<SearchRecipeRow> }
}

/** The recipes of the user whose id is in the screen's URL: all of them, or those that match a keyword. */
export const searchClientModel = Models.createClass({
  /** Text in the search field. */
  value: '',
  isShowingResults: false,
  allRecipes: declareField<PageHelper<SearchItem>>(),
  results: declareField<SearchList<SearchItem>>(),

  initialize() {
    const clientId = this.getSegment(2)
    this.allRecipes = new PageHelper(
      this,
      withQuery('/client/getRecipe', { clientId }),
      ({ cookClient }: ClientRecipesResponse) => ({
        data: cookClient.recipe.data.map(toSearchItem),
        count: cookClient.recipe.count,
      }),
    )
    const path = withQuery('/search/getMoreRecipe', { sort: 'client', clientId })
    this.results = new SearchList(this, path, createSearchResultParser('recipe', toSearchItem))
  },

  setValue(text: string) {
    this.value = text
    this.change()
  },

  fetch() {
    this.isShowingResults = removeQuotes(this.value).trim() !== ''
    if (this.isShowingResults) return this.results.search(this.value)
    this.change()
    return this.allRecipes.fetch()
  },

  getData() {
    const list = this.isShowingResults ? this.results.list : this.allRecipes
    return list?.get()
  },

  /** Returns whether the list shows the results for the current text in the search field, not for an earlier one. */
  hasCurrentResults() {
    return this.isShowingResults && this.results.keyword === this.value
  },
})
export type searchClientModel = InstanceType<typeof searchClientModel>
