import { adHubModel } from '@/components/content/adHubModel'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { toKeyword } from '@/core/list/SearchList'
import { page } from '@/core/page/page'
import { decode } from '@/core/router/url'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { userConfiguration } from '@/view/shared/userConfiguration'
import { linkToResults } from '../linkToResults'
import { isCourseSearch } from '../searchKinds'
import { SearchDetailScreen } from './SearchDetailScreen'
import { searchCourseDetailModel } from './searchCourseDetailModel'
import { RECIPES, searchDetailModel } from './searchDetailModel'

/** The place for advertisements among search results. */
const AD_LOCATION = 4
/** What the analytics call a search in each tab. */
const EVENT_TYPES = ['recipe', 'question', 'user']

/** What a keyword finds: recipes and questions, or courses. */
export const SearchDetailController = Controllers.createClass({
  models: { searchDetailModel, searchCourseDetailModel, recommendCourseModel, adHubModel },
  type: '',
  /** It looks for courses. */
  isLive: false,
  /** What the screen was opened for. */
  defaultValue: '',
  /** What the field holds. */
  value: '',
  /** What the results are for. */
  keyword: '',
  /** How many searches were begun: each one starts at the top. */
  searchNum: 0,
  /** So many parts that stand above the results are on their way. */
  awaited: 0,
  lastEvent: '',

  initialize() {
    this.loadView(SearchDetailScreen)
    this.type = this.searchDetailModel.getQueryArgv('type') ?? ''
    this.isLive = isCourseSearch(this.type)
    this.defaultValue = decode(this.searchDetailModel.getSegment(2) ?? '').trim()
    this.keyword = this.defaultValue
  },

  onCreate() {
    this.fetchByKeyword(this.defaultValue)
    if (!this.isLive) this.awaitAbove(this.adHubModel.fetch(AD_LOCATION))
  },

  async awaitAbove(part: Promise<unknown>) {
    this.awaited++
    try {
      await part
    } finally {
      this.awaited--
      this.__update()
    }
  },

  onKeywordChange(keyword: string) {
    this.value = keyword
  },

  /** Begins a new search, for what the field holds if for nothing else. Without a word the results stay. */
  fetchByKeyword(keyword?: string) {
    this.value = keyword ?? this.value
    if (toKeyword(this.value).trim() && this.value !== this.keyword) {
      this.keyword = this.value
      page.changeAddress(linkToResults(this.keyword, this.searchDetailModel))
    }
    this.searchNum++
    if (!this.isLive && this.searchDetailModel.index === RECIPES) this.awaitAbove(this.fetchTopRecommendCourse())
    return this.fetch()
  },

  /** Begins a new search in another tab. */
  selectTab(index: number) {
    this.searchDetailModel.setIndex(index)
    return this.fetchByKeyword()
  },

  /** Shows the recipes in another order. */
  setRecipeIndex(index: number) {
    this.searchDetailModel.setRecipeIndex(index)
    return this.fetch()
  },

  fetch() {
    this.trackSearchEvent()
    return this.isLive ? this.searchCourseDetailModel.fetch(this.keyword) : this.searchDetailModel.fetch(this.keyword)
  },

  /** Beginners see no courses above the recipes. */
  async fetchTopRecommendCourse() {
    await userConfiguration.known
    if (!userConfiguration.isNewbie()) await this.searchCourseDetailModel.fetch(this.keyword)
  },

  fetchSearchRandomCourse() {
    this.recommendCourseModel.fetchSearchRandomCourse()
  },

  /** The same search twice in a row counts once. */
  trackSearchEvent() {
    const key = toKeyword(this.keyword)
    const type = this.isLive ? 'lesson' : EVENT_TYPES[this.searchDetailModel.index]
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
      isAboveKnown: !this.awaited,
      recommendLessons: this.recommendCourseModel.getSearchRandomCourse(),
      adData: this.adHubModel.get(AD_LOCATION),
    }
  },
})
export type SearchDetailController = InstanceType<typeof SearchDetailController>
