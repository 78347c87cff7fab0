import { Models, slot } from '@/core/framework/createClass'
import { Keywords } from '../Keywords'
import { isCourseSearch } from '../searchKinds'

const recipeKeywords = new Keywords({ fetch: '/keyword/detail', clear: '/keyword/clear' })
const courseKeywords = new Keywords({ fetch: '/keyword/courseDetail', clear: '/keyword/clear' })

/** The keywords that the search page offers. */
export const searchDialogModel = Models.createClass({
  keywords: slot<Keywords>(),

  initialize() {
    this.keywords = isCourseSearch(this.getQueryArgv('type')) ? courseKeywords : recipeKeywords
  },

  async fetchHistory() {
    await this.keywords.fetch()
    this.change()
  },

  addHistoryItem(keyword: string) {
    this.keywords.add(keyword)
    this.change()
  },

  async clearHistory() {
    await this.keywords.clear()
    this.change()
  },
})
export type searchDialogModel = InstanceType<typeof searchDialogModel>
