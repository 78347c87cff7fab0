import { adHubModel } from '@/components/content/adHubModel'
import { gdtAd } from '@/core/device/gdtAd'
import { storageKeys } from '@/core/device/storageKeys'
import { Controllers, slot } from '@/core/framework/createClass'
import { ratePrompt } from '@/core/push/ratePrompt'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginClientModel } from '@/core/session/loginClientModel'
import { signinWheelModel } from '@/view/pages/signin/signinWheelModel'
import { remindModel } from '@/view/pages/user/remindModel'
import { allRecipeCollectionModel } from './allRecipeCollectionModel'
import { categoryModel } from './categoryModel'
import { IndexView } from './IndexView'
import { recommendCourseModel } from './recommendCourseModel'
import { recommendRecipeModel } from './recommendRecipeModel'

const AD_LOCATION = 8
/** Seconds in the background after which a splash ad greets the user. */
const SPLASH_INTERVAL = 180
const { RECOMMEND_COURSE_KEY } = storageKeys
/** The courses that are dealt among the cards of the feed. */
const FEED_COURSE_KEY = 'index_recommend_ad_course'
const FEED_COURSES = 50
const NO_NEWBIE = 2

/** The first tab. It lives as long as the app. */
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
  },
  /** Whose home page this was last. */
  clientId: slot<number | undefined>(),

  initialize() {
    this.loadView(IndexView)
    appEventBus.on(appEvents.ENTER_LESSON, () => this.fetchRecommendCourse(false))
  },

  onCreate() {
    this.adHubModel.fetch(AD_LOCATION)
    gdtAd.setAutoSplash({ interval: SPLASH_INTERVAL, enable: true })
    // The page draws what was stored before it asks for anything new.
    setTimeout(() => this.start())
  },

  start() {
    this.recommendRecipeModel.fetchTag()
    this.allRecipeCollectionModel.fetch()
    this.recommendRecipeModel.fetch()
    this.loginClientModel.fetch((client) => {
      if (client?.clientId) this.fetchOwnState()
      this.clientId = client?.clientId
    })
    ratePrompt.showViewWithCount('pqo_enter_app_rate_times', 3)
    this.fetchCategories(false)
  },

  onResume() {
    const clientId = this.loginClientModel.get().get('clientId')
    if (clientId) this.fetchOwnState()
    if (clientId !== this.clientId) this.fetchCategories(true)
    this.clientId = clientId
    this.adHubModel.fetch(AD_LOCATION)
    this.allRecipeCollectionModel.fetch()
    this.recommendRecipeModel.fetch(this.recommendRecipeModel.selectedIndex)
  },

  /** What only a logged-in user has. */
  fetchOwnState() {
    this.remindModel.fetchRemindCount()
    this.signinWheelModel.fetchClientSignData()
  },

  /** The courses depend on whether the service takes the user for a beginner. */
  async fetchCategories(isNewUser: boolean) {
    if (!(await this.categoryModel.fetch())) return
    this.fetchRecommendCourse(isNewUser)
    this.recommendCourseModel.fetchRandomCourse(FEED_COURSE_KEY, FEED_COURSES)
  },

  /** Courses on screen stay until the next start unless `refresh`. */
  fetchRecommendCourse(refresh: boolean) {
    if (this.isNewbie()) this.recommendCourseModel.fetchNewbieCourse(RECOMMEND_COURSE_KEY)
    else this.recommendCourseModel.fetchRandomCourse(RECOMMEND_COURSE_KEY, 10, !refresh)
  },

  isNewbie() {
    return this.categoryModel.getIsNewbie() !== NO_NEWBIE
  },

  /** Selects a tab of the feed and loads it, and the blocks above the feed if they are still missing. */
  fetch(index: number) {
    if (this.categoryModel.get().isEmpty()) this.fetchCategories(false)
    return this.recommendRecipeModel.fetch(index)
  },

  fetchMore() {
    return this.recommendRecipeModel.fetchMore()
  },

  render() {
    const { categoryModel, recommendRecipeModel, recommendCourseModel } = this
    return {
      tagData: recommendRecipeModel.getTag(),
      recipes: recommendRecipeModel.get(),
      recipeCurrentIndex: recommendRecipeModel.selectedIndex,
      remindCount: this.remindModel.getRemindCount(),
      categorys: categoryModel.get(),
      isLoading: categoryModel.isLoading(),
      recipeCollectionData: this.allRecipeCollectionModel.getData(),
      recommendCourse: this.isNewbie()
        ? recommendCourseModel.getNewbieCourse(RECOMMEND_COURSE_KEY)
        : recommendCourseModel.getRandomCourse(RECOMMEND_COURSE_KEY),
      recommendAdCourse: recommendCourseModel.getRandomCourse(FEED_COURSE_KEY),
      isSign: this.signinWheelModel.getSignData().get('todaySign'),
      isNewbie: this.isNewbie(),
    }
  },
})
export type IndexController = InstanceType<typeof IndexController>
