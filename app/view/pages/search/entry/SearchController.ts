import { privacySetting } from '@/core/device/storedSwitches'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { decode } from '@/core/router/url'
import { linkToResults } from '../linkToResults'
import { isCourseSearch } from '../searchKinds'
import { SearchView } from './SearchView'
import { searchDialogModel } from './searchDialogModel'

/** Where every search of recipes, questions and courses begins. */
export const SearchController = Controllers.createClass({
  models: { searchDialogModel },
  passes: { searchDialogModel: ['clearHistory'] },
  type: '',
  /** What the screen was opened for. */
  defaultValue: '',
  isPopularShown: true,

  initialize() {
    this.loadView(SearchView)
    this.type = this.searchDialogModel.getQueryArgv('type') ?? ''
    this.defaultValue = decode(this.searchDialogModel.getSegment(1) ?? '')
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
    privacySetting.get().then((isOn) => {
      this.isPopularShown = isOn
      this.__update()
    })
  },
  onShow() {
    this.searchDialogModel.fetchHistory()
  },

  /** Opens what the keyword finds. */
  fetchByKeyword(keyword: string) {
    if (!keyword.trim()) return
    page.go(linkToResults(keyword, this.searchDialogModel))
    this.searchDialogModel.addHistoryItem(keyword)
  },

  searchPopular(keyword: string) {
    analyseModule.trackEventWithMap('click_hot_search', {
      page: linkToResults(keyword, this.searchDialogModel),
    })
    this.fetchByKeyword(keyword)
  },

  render() {
    const { lastest, popular } = this.searchDialogModel.keywords
    return {
      type: this.type,
      defaultValue: this.defaultValue,
      lastestData: isCourseSearch(this.type) ? [] : lastest,
      popularData: this.isPopularShown ? popular : [],
    }
  },
})
export type SearchController = InstanceType<typeof SearchController>
