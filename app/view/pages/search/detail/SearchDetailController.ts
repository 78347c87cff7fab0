import { adHubModel } from '@/components/content/adHubModel'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { removeQuotes } from '@/core/list/SearchList'
import { page } from '@/core/page/page'
import { decodeSafely } from '@/core/router/url'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { userConfiguration } from '@/view/shared/userConfiguration'
import { getSearchResultsLink } from '../getSearchResultsLink'
import { isCourseSearch } from '../searchKinds'
import { SearchDetailScreen } from './SearchDetailScreen'
import { searchCourseDetailModel } from './searchCourseDetailModel'
import { RECIPES_TAB_INDEX, searchDetailModel } from './searchDetailModel'

const AD_PLACEMENT_ID = 4
/** Names for the type of a search in analytics events, by index of the tab. */
const ANALYTICS_SEARCH_TYPES = ['recipe', 'question', 'user']

/** The search results page. It searches for recipes and questions, or for courses, depending on `type` in its URL. */
export const SearchDetailController = Controllers.createClass({
  models: { searchDetailModel, searchCourseDetailModel, recommendCourseModel, adHubModel },
  passes: { recommendCourseModel: ['fetchSearchRandomCourse'] },
  type: '',
  /** Whether the page searches for courses. */
  isLive: false,
  /** Keyword in the URL that the screen was opened with. */
  defaultValue: '',
  /** Text in the search field. */
  value: '',
  /** Keyword of the current results. */
  keyword: '',
  /** Number of searches so far. Used as a key for the list of results, so that each search starts at the top. */
  searchNum: 0,
  /**
   * Number of pending requests for the ad and the suggested courses above the results. Until these have finished, a
   * loading cover hides the results, so that they don't move down while the user is reading.
   */
  pendingHeaderRequests: 0,
  lastEvent: '',

  initialize() {
    this.loadView(SearchDetailScreen)
    this.type = this.searchDetailModel.getQueryArgv('type') ?? ''
    this.isLive = isCourseSearch(this.type)
    this.defaultValue = decodeSafely(this.searchDetailModel.getSegment(2) ?? '').trim()
    this.keyword = this.defaultValue
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
    if (!this.isLive) this.trackHeaderRequest(this.adHubModel.fetch(AD_PLACEMENT_ID))
  },

  async trackHeaderRequest(request: Promise<unknown>) {
    this.pendingHeaderRequests++
    try {
      await request
    } finally {
      this.pendingHeaderRequests--
      this.__update()
    }
  },

  onKeywordChange(keyword: string) {
    this.value = keyword
  },

  /**
   * Starts a new search for the keyword, or for the text in the search field if no keyword is given. If the text is
   * blank, repeats the previous search.
   */
  fetchByKeyword(keyword?: string) {
    this.value = keyword ?? this.value
    if (removeQuotes(this.value).trim() && this.value !== this.keyword) {
      this.keyword = this.value
      page.updateCurrentUrl(getSearchResultsLink(this.keyword, this.searchDetailModel))
    }
    this.searchNum++
    if (!this.isLive && this.searchDetailModel.index === RECIPES_TAB_INDEX)
      this.trackHeaderRequest(this.fetchTopRecommendCourse())
    return this.fetch()
  },

  selectTab(index: number) {
    this.searchDetailModel.setIndex(index)
    return this.fetchByKeyword()
  },

  /** Loads the recipes in another sort order; `index` is its position in the bar above the results. */
  setRecipeIndex(index: number) {
    this.searchDetailModel.setRecipeIndex(index)
    return this.fetch()
  },

  fetch() {
    this.trackSearchEvent()
    return this.isLive ? this.searchCourseDetailModel.fetch(this.keyword) : this.searchDetailModel.fetch(this.keyword)
  },

  /** Loads the suggested courses above the recipes. Beginners get none. */
  async fetchTopRecommendCourse() {
    await userConfiguration.known
    if (!userConfiguration.isNewbie()) await this.searchCourseDetailModel.fetch(this.keyword)
  },

  trackSearchEvent() {
    const key = removeQuotes(this.keyword)
    const type = this.isLive ? 'lesson' : ANALYTICS_SEARCH_TYPES[this.searchDetailModel.index]
    const event = `${type} ${key}`
    if (key.trim() && event !== this.lastEvent) analyseModule.trackEventWithMap('search', { key, type })
    this.lastEvent = event
  },

  render() {
    const { searchDetailModel, searchCourseDetailModel } = this
    return {
      type: this.type,
      isLive: this.isLive,
      defaultValue: this.defaultValue,
      searchNum: this.searchNum,
      index: searchDetailModel.index,
      recipeIndex: searchDetailModel.recipeIndex,
      content: searchDetailModel.getContent(),
      courses: searchCourseDetailModel.getContent(),
      isHeaderLoaded: !this.pendingHeaderRequests,
      recommendLessons: this.recommendCourseModel.getSearchRandomCourse(),
      adData: this.adHubModel.get(AD_PLACEMENT_ID),
    }
  },
})
export type SearchDetailController = InstanceType<typeof SearchDetailController>
