import { Models, slot } from '@/core/framework/createClass'
import { type Keywords, openKeywords } from '../Keywords'
import { isCourseSearch } from '../searchKinds'

/** The keywords that the search page offers. */
export const searchDialogModel = Models.createClass({
  keywords: slot<Keywords>(),

  initialize() {
    this.keywords = openKeywords(this, isCourseSearch(this.getQueryArgv('type')) ? 'course' : 'recipe')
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
