import { Controllers } from '@/core/framework/createClass'
import { SearchUserRecipesView } from './SearchUserRecipesView'
import { searchClientModel } from './searchClientModel'

/** The page for searching the recipes of one user. */
export const SearchClientController = Controllers.createClass({
  models: { searchClientModel },
  passes: { searchClientModel: ['fetch'] },

  initialize() {
    this.loadView(SearchUserRecipesView)
  },

  onCreate() {
    this.searchClientModel.fetch()
  },

  onKeywordChange(text: string) {
    this.searchClientModel.setValue(text)
  },

  render() {
    return {
      recipeData: this.searchClientModel.getData(),
      hasCurrentResults: this.searchClientModel.hasCurrentResults(),
    }
  },
})
export type SearchClientController = InstanceType<typeof SearchClientController>
