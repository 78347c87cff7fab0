import { declareField, Models } from '@/core/framework/createClass'
import { getKeywordSuggestions, type KeywordSuggestions } from '../KeywordSuggestions'
import { isCourseSearch } from '../searchKinds'

/** The recent and popular keywords on the search page. */
export const searchDialogModel = Models.createClass({
  keywords: declareField<KeywordSuggestions>(),

  initialize() {
    this.keywords = getKeywordSuggestions(this, isCourseSearch(this.getQueryArgv('type')) ? 'course' : 'recipe')
  },

  fetchHistory() {
    return this.keywords.fetch()
  },
  addHistoryItem(keyword: string) {
    this.keywords.add(keyword)
  },
  clearHistory() {
    return this.keywords.clear()
  },
})
export type searchDialogModel = InstanceType<typeof searchDialogModel>
