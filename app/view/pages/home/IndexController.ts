import { adHubModel } from '@/components/content/adHubModel'
import { tipCountModel } from '@/components/content/tipCountModel'
import { gdtAd } from '@/core/device/gdtAd'
import { storageKeys } from '@/core/device/storageKeys'
import { Controllers, slot } from '@/core/framework/createClass'
import { ratePrompt } from '@/core/push/ratePrompt'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginClientModel } from '@/core/session/loginClientModel'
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

const AD_LOCATION = 8
/** Seconds in the background after which a splash ad greets the user. */
const SPLASH_INTERVAL = 180
/** Who comes back later than this finds the top of the page as at a start of the app. */
const REFRESH_INTERVAL = 10 * 60_000
const { RECOMMEND_COURSE_KEY } = storageKeys
/** The courses that are dealt among the cards of the feed. */
const FEED_COURSE_KEY = 'index_recommend_ad_course'
const FEED_COURSES = 50

/** The first tab. */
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
  /** Nobody knows yet which courses are recommended to this user, if any. */
  isWaitingForCourses: true,
  /** Whose home page this was last. */
  clientId: slot<number | undefined>(),
  hasStarted: false,
  /** When the top of the page was last asked for. */
  refreshedAt: 0,
  onEnterLesson: slot<() => void>(),

  initialize() {
    this.loadView(IndexView)
    this.onEnterLesson = () => this.fetchRecommendCourse(false)
    appEventBus.on(appEvents.ENTER_LESSON, this.onEnterLesson)
  },
  onDestroy() {
    appEventBus.off(appEvents.ENTER_LESSON, this.onEnterLesson)
  },

  onCreate() {
    gdtAd.setAutoSplash({ interval: SPLASH_INTERVAL, enable: true })
  },
  onShow() {
    this.adHubModel.fetch(AD_LOCATION)
    // The page draws what was stored before it asks for anything new.
    if (this.hasStarted) this.refresh()
    else setTimeout(() => this.start())
    this.hasStarted = true
  },

  async start() {
    updateCheck.check(this.__key)
    this.allRecipeCollectionModel.fetch()
    this.fetchFeed()
    this.loginClientModel.fetch((client) => {
      if (client?.clientId) this.fetchOwnState()
      this.clientId = client?.clientId
    })
    ratePrompt.showViewWithCount('pqo_enter_app_rate_times', 3, this.__key)
    await this.fetchCategories(false)
    popupCheck.check(this.__key)
  },

  refresh() {
    const clientId = this.loginClientModel.get().get('clientId')
    if (clientId) this.fetchOwnState()
    const isNewUser = clientId !== this.clientId
    const isNew = isNewUser || Date.now() - this.refreshedAt >= REFRESH_INTERVAL
    if (isNew || this.categoryModel.hasFailed) this.fetchCategories(isNew)
    this.clientId = clientId
    this.allRecipeCollectionModel.fetch()
    this.fetchFeed(this.recommendRecipeModel.selectedIndex)
  },

  /** What only a logged-in user has. */
  fetchOwnState() {
    this.remindModel.fetchRemindCount()
    this.signinWheelModel.fetchClientSignData()
  },

  /** The courses depend on whether the service takes the user for a beginner. */
  async fetchCategories(refreshCourses: boolean) {
    this.refreshedAt = Date.now()
    this.isWaitingForCourses = true
    if (await this.categoryModel.fetch()) {
      this.recommendCourseModel.fetchRandomCourse(FEED_COURSE_KEY, FEED_COURSES)
      await this.fetchRecommendCourse(refreshCourses)
    }
    this.isWaitingForCourses = false
    this.__update()
  },

  /** Courses on screen stay until the next start unless `refresh`. */
  fetchRecommendCourse(refresh: boolean) {
    return userConfiguration.isNewbie()
      ? this.recommendCourseModel.fetchNewbieCourse()
      : this.recommendCourseModel.fetchRandomCourse(RECOMMEND_COURSE_KEY, 10, !refresh)
  },

  /** Selects a tab of the feed and loads it, and the blocks above the feed if they are still missing. */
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
        courses: recommendCourseModel.getRandomCourse(FEED_COURSE_KEY),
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
