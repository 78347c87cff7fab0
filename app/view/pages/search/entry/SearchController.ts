import { privacySetting } from '@/core/device/storedSwitches'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { decode, withQuery } from '@/core/router/url'
import { isCourseSearch } from '../searchKinds'
import { SearchView } from './SearchView'
import { searchDialogModel } from './searchDialogModel'

/** Where every search of recipes, questions and courses begins. */
export const SearchController = Controllers.createClass({
  models: { searchDialogModel },
  passes: { searchDialogModel: ['clearHistory'] },
  type: '',
  /** What the field holds. */
  value: '',
  isPopularShown: true,

  initialize() {
    this.loadView(SearchView)
    this.type = this.searchDialogModel.getQueryArgv('type') ?? ''
    this.value = decode(this.searchDialogModel.getSegment(1) ?? '')
  },

  onCreate() {
    this.fetchByKeyword()
    privacySetting.get().then((isOn) => {
      this.isPopularShown = isOn
      this.__update()
    })
  },
  onShow() {
    this.searchDialogModel.fetchHistory()
  },

  onKeywordChange(keyword: string) {
    this.value = keyword
  },

  /** Opens what the keyword finds, or else what the field holds. */
  fetchByKeyword(keyword?: string) {
    const wanted = keyword ?? this.value
    if (!wanted.trim()) return
    page.go(this.linkTo(wanted))
    this.searchDialogModel.addHistoryItem(wanted)
  },

  searchPopular(keyword: string) {
    analyseModule.trackEventWithMap('click_hot_search', { page: this.linkTo(keyword) })
    this.fetchByKeyword(keyword)
  },

  linkTo(keyword: string) {
    const clientId = this.searchDialogModel.getQueryArgv('clientId')
    return withQuery(`/search/detail/${encodeURIComponent(keyword)}`, { type: this.type || null, clientId })
  },

  render() {
    const { lastest, popular } = this.searchDialogModel.keywords
    return {
      type: this.type,
      defaultValue: this.value,
      lastestData: isCourseSearch(this.type) ? [] : lastest,
      popularData: this.isPopularShown ? popular : [],
    }
  },
})
export type SearchController = InstanceType<typeof SearchController>
