import { Controllers } from '@/core/framework/createClass'
import { SearchClientView } from './SearchClientView'
import { searchClientModel } from './searchClientModel'

/** Searches the recipes of one author. */
export const SearchClientController = Controllers.createClass({
  models: { searchClientModel },
  passes: { searchClientModel: ['fetch'] },

  initialize() {
    this.loadView(SearchClientView)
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
      isSearched: this.searchClientModel.isSearched(),
    }
  },
})
export type SearchClientController = InstanceType<typeof SearchClientController>
