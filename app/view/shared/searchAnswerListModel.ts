import { type ContentItem, toContentItem } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { found } from './searchTypes'

/** The questions that are like what the user types. */
export const searchAnswerListModel = Models.createClass({
  results: slot<SearchList<ContentItem>>(),

  initialize() {
    const toRows = found('question', (row) => toContentItem(row))
    this.results = new SearchList(this, '/search/getMoreQuestion', toRows)
  },

  /** Resolves to whether there are results. Without a word they stay as they are. */
  fetch(text: string) {
    return this.results.search(toKeyword(text))
  },

  /** Nothing before the first search. */
  getMoreQuestionData() {
    return this.results.list?.get()
  },
})
export type searchAnswerListModel = InstanceType<typeof searchAnswerListModel>
