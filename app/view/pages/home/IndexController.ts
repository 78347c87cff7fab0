import { adHubModel } from '@/components/content/adHubModel'
import { tipCountModel } from '@/components/content/tipCountModel'
import { gdtAd } from '@/core/device/gdtAd'
import { storageKeys } from '@/core/device/storageKeys'
import { Controllers, declareField } from '@/core/framework/createClass'
import { ratePrompt } from '@/core/push/ratePrompt'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginClientModel } from '@/core/session/loginClientModel'
import { loginState } from '@/core/session/loginState'
import { allRecipeCollectionModel } from '@/view/shared/allRecipeCollectionModel'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { remindModel } from '@/view/shared/remindModel'
import { signinWheelModel } from '@/view/shared/signinWheelModel'
import { userConfiguration } from '@/view/shared/userConfiguration'
import { categoryModel } from './categoryModel'
import { IndexView } from './IndexView'
import { popupCheck } from './popupCheck'
import { recommendRecipeModel } from './recommendRecipeModel'
import { updateCheck } from './updateCheck'

const AD_LOCATION_ID = 8
/** Minimum time in seconds between two full-screen ads, which are shown when the user returns to the app. */
const SPLASH_AD_INTERVAL_SECONDS = 180
/** Time after which the content above the feed is loaded again when the user returns to the home page. */
const MIN_REFRESH_INTERVAL_MS = 10 * 60_000
const { RECOMMEND_COURSE_KEY } = storageKeys
/** Key under which `recommendCourseModel` keeps the courses that are shown between the cards of the feed. */
const FEED_COURSE_LIST_KEY = 'index_recommend_ad_course'
const FEED_COURSE_COUNT = 50

/** The home page, which is the first tab of the app. */
export const IndexController = Controllers.createClass({
  models: {
    categoryModel,
    remindModel,
    loginClientModel,
    recommendRecipeModel,
    adHubModel,
    allRecipeCollectionModel,
    recommendCourseModel,
    signinWheelModel,
    tipCountModel,
  },
  passes: { tipCountModel: ['hideTip'] },
  /** Whether the recommended courses above the feed are still loading. */
  isWaitingForCourses: true,
  /** Id of the user who was logged in when the page was last shown, to notice a login or an expired session. */
  clientId: declareField<number | undefined>(),
  hasStarted: false,
  /** Time (in ms) when the content above the feed was last requested. */
  refreshedAt: 0,
  onEnterLesson: declareField<() => void>(),

  initialize() {
    this.loadView(IndexView)
    this.onEnterLesson = () => this.fetchRecommendCourse(false)
    appEventBus.on(appEvents.ENTER_LESSON, this.onEnterLesson)
  },
  onDestroy() {
    appEventBus.off(appEvents.ENTER_LESSON, this.onEnterLesson)
  },

  onCreate() {
    gdtAd.setAutoSplash({ interval: SPLASH_AD_INTERVAL_SECONDS, enable: true })
  },
  onShow() {
    this.adHubModel.fetch(AD_LOCATION_ID)
    // When the app starts, render the cached content before requesting new content.
    if (this.hasStarted) this.refresh()
    else setTimeout(() => this.start())
    this.hasStarted = true
  },

  async start() {
    updateCheck.check(this.__key)
    this.allRecipeCollectionModel.fetch()
    this.fetchFeed()
    this.loginClientModel.fetch((client) => {
      // The server may leave out the id for guests.
      this.clientId = client?.clientId ?? 0
      if (this.clientId) this.fetchUserData()
    })
    ratePrompt.showViewWithCount('pqo_enter_app_rate_times', 3, this.__key)
    await this.fetchCategories(false)
    popupCheck.check(this.__key)
  },

  refresh() {
    const clientId = loginState.getClientId()
    if (clientId) this.fetchUserData()
    const isNewUser = clientId !== this.clientId
    const shouldReload = isNewUser || Date.now() - this.refreshedAt >= MIN_REFRESH_INTERVAL_MS
    if (shouldReload || this.categoryModel.hasFailed) this.fetchCategories(shouldReload)
    this.clientId = clientId
    this.allRecipeCollectionModel.fetch()
    this.fetchFeed(this.recommendRecipeModel.selectedIndex)
  },

  /** Loads the data that only logged-in users have: unread messages and the daily check-in. */
  fetchUserData() {
    this.remindModel.fetchRemindCount()
    this.signinWheelModel.fetchClientSignData()
  },

  /**
   * Loads the content above the feed. The courses are requested last, because they depend on the first response: it
   * says whether the user is a beginner.
   */
  async fetchCategories(refreshCourses: boolean) {
    this.refreshedAt = Date.now()
    this.isWaitingForCourses = true
    if (await this.categoryModel.fetch()) {
      this.recommendCourseModel.fetchRandomCourse(FEED_COURSE_LIST_KEY, FEED_COURSE_COUNT)
      await this.fetchRecommendCourse(refreshCourses)
    }
    this.isWaitingForCourses = false
    this.__update()
  },

  /**
   * Loads the recommended courses above the feed. If `refresh` is false, courses that are already shown stay, and the
   * new ones appear at the next start of the app. The list for beginners is always replaced.
   */
  fetchRecommendCourse(refresh: boolean) {
    return userConfiguration.isNewbie()
      ? this.recommendCourseModel.fetchNewbieCourse()
      : this.recommendCourseModel.fetchRandomCourse(RECOMMEND_COURSE_KEY, 10, !refresh)
  },

  /** Selects a tab of the feed and loads it. Also loads the content above the feed if it is still missing. */
  fetch(index: number) {
    if (this.categoryModel.get().isEmpty()) this.fetchCategories(false)
    return this.fetchFeed(index)
  },

  fetchFeed(index = 0) {
    return this.recommendRecipeModel.fetch(index)
  },

  render() {
    const { categoryModel, recommendRecipeModel, recommendCourseModel } = this
    const isNewbie = userConfiguration.isNewbie()
    return {
      remindCount: this.remindModel.getRemindCount(),
      isLoading: categoryModel.isLoading(),
      feed: {
        tabs: recommendRecipeModel.getTag(),
        selectedIndex: recommendRecipeModel.selectedIndex,
        recipes: recommendRecipeModel.get(),
        courses: recommendCourseModel.getRandomCourse(FEED_COURSE_LIST_KEY),
      },
      categories: {
        blocks: categoryModel.get(),
        collections: this.allRecipeCollectionModel.getData().get('data'),
        courses: isNewbie
          ? recommendCourseModel.getNewbieCourse()
          : recommendCourseModel.getRandomCourse(RECOMMEND_COURSE_KEY),
        isWaitingForCourses: this.isWaitingForCourses,
        isNewbie,
        isSign: this.signinWheelModel.getSignData().get('todaySign'),
      },
    }
  },
})
export type IndexController = InstanceType<typeof IndexController>
