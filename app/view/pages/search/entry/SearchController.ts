import { personalizationSetting } from '@/core/device/storedSwitches'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { decodeSafely } from '@/core/router/url'
import { getSearchResultsLink } from '../getSearchResultsLink'
import { isCourseSearch } from '../searchKinds'
import { SearchView } from './SearchView'
import { searchDialogModel } from './searchDialogModel'

/**
 * The page where users enter a keyword to search for recipes, questions or courses, or choose a recent or popular one.
 * The results open on another page.
 */
export const SearchController = Controllers.createClass({
  models: { searchDialogModel },
  passes: { searchDialogModel: ['clearHistory'] },
  type: '',
  /** Keyword in the URL that the screen was opened with. */
  defaultValue: '',
  isPopularShown: true,

  initialize() {
    this.loadView(SearchView)
    this.type = this.searchDialogModel.getQueryArgv('type') ?? ''
    this.defaultValue = decodeSafely(this.searchDialogModel.getSegment(1) ?? '')
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
    personalizationSetting.get().then((isOn) => {
      this.isPopularShown = isOn
      this.__update()
    })
  },
  onShow() {
    this.searchDialogModel.fetchHistory()
  },

  fetchByKeyword(keyword: string) {
    if (!keyword.trim()) return
    page.go(getSearchResultsLink(keyword, this.searchDialogModel))
    this.searchDialogModel.addHistoryItem(keyword)
  },

  searchPopular(keyword: string) {
    analyseModule.trackEventWithMap('click_hot_search', {
      page: getSearchResultsLink(keyword, this.searchDialogModel),
    })
    this.fetchByKeyword(keyword)
  },

  render() {
    const { latest, popular } = this.searchDialogModel.keywords
    return {
      type: this.type,
      defaultValue: this.defaultValue,
      lastestData: isCourseSearch(this.type) ? [] : latest,
      popularData: this.isPopularShown ? popular : [],
    }
  },
})
export type SearchController = InstanceType<typeof SearchController>
