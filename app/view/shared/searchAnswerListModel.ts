import { type ContentItem, toContentItem } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { createSearchResultParser } from './searchTypes'

/** Existing questions that match what the user is typing. */
export const searchAnswerListModel = Models.createClass({
  results: declareField<SearchList<ContentItem>>(),

  initialize() {
    const toRows = createSearchResultParser('question', (row) => toContentItem(row))
    this.results = new SearchList(this, '/search/getMoreQuestion', toRows)
  },

  /** Searches for the text. Resolves to true if the results were loaded. If the text is empty, nothing changes. */
  fetch(text: string) {
    return this.results.search(removeQuotes(text))
  },

  getMoreQuestionData() {
    return this.results.list?.get()
  },
})
export type searchAnswerListModel = InstanceType<typeof searchAnswerListModel>
