import { Controllers } from '@/core/framework/createClass'
import { decodeSafely } from '@/core/router/url'
import { searchAnswerListModel } from '@/view/shared/searchAnswerListModel'
import { SearchQuestionView } from './SearchQuestionView'

/** The page for searching questions. The initial keyword is in its URL. */
export const SearchAnswerController = Controllers.createClass({
  models: { searchAnswerListModel },
  defaultValue: '',

  initialize() {
    this.loadView(SearchQuestionView)
    this.defaultValue = decodeSafely(this.searchAnswerListModel.getSegment(2) ?? '')
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
  },

  fetchByKeyword(keyword: string) {
    return this.searchAnswerListModel.fetch(keyword)
  },

  render() {
    return {
      defaultValue: this.defaultValue,
      answerData: this.searchAnswerListModel.getMoreQuestionData(),
    }
  },
})
export type SearchAnswerController = InstanceType<typeof SearchAnswerController>
