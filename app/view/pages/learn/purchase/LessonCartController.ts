import { withLoadingPage } from '@/components/ui/Loading'
import { splashCounter } from '@/core/device/splashCounter'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { getCourseRedirectUrl, redirectToCoursePage } from '@/view/shared/courseRedirect'
import { lessonModel, type PayType } from '@/view/shared/lessonModel'
import { rechargeModel } from '@/view/shared/rechargeModel'
import { isSeries } from '../courseOffer'
import { LessonCartView } from './LessonCartView'
import { showPaySuccess } from './PaySuccessDialog'
import { loadLastPayType, savePayType } from './payType'

/** Checkout page for a course or a series. */
export const LessonCartController = Controllers.createClass({
  models: { model: lessonModel, rechargeModel },
  payType: 'wechat' as PayType,
  /** Whether the payment method that the user chose last is still being loaded. */
  isLoading: true,

  initialize() {
    this.loadView(withLoadingPage(LessonCartView, ({ data, isLoading }) => data.get('educationCourseId') && !isLoading))
  },
  onCreate() {
    this.choosePayType()
  },
  onShow() {
    this.fetch()
    this.fetchTotalCoins()
  },

  async fetch() {
    await this.model.fetch()
    await redirectToCoursePage(this, this.model.get(), '/lesson')
  },
  async fetchTotalCoins() {
    // Guests have no coins, and the request would open the login page.
    if (loginState.getClientId()) await this.rechargeModel.fetchTotalCoins()
  },

  /**
   * Selects the payment method that the user chose last, unless that was `pqo` (the app's coins) and the user has none
   * left.
   */
  async choosePayType() {
    this.payType = await loadLastPayType()
    if (this.payType === 'pqo') await this.fetchTotalCoins()
    if (this.payType === 'pqo' && this.rechargeModel.getTotalCoins() === 0) this.payType = 'wechat'
    this.isLoading = false
    this.__update()
  },
  setPayType(payType: PayType) {
    this.payType = payType
    savePayType(payType)
    this.__update()
  },

  async pay() {
    const { payType } = this
    const fields = { contentId: this.model.courseId, payType }
    analyseModule.trackEventWithMap('click_pay', fields)
    await this.model.buy(payType, () => {
      analyseModule.trackEventWithMap('pay_success', fields)
      splashCounter.clearBuyCount()
      showPaySuccess(this.model.get().get('title'), () => this.leave())
    })
  },
  /** Enrolls the user in a free course or series. */
  applyCourse() {
    return this.model.buy('free', () => this.leave())
  },

  /**
   * Leaves the checkout for the learn page of the course, or for the page of the series. Goes back if that page is
   * already open below this one.
   */
  leave() {
    if (!this.isOnTop()) return
    const isFromLearn = this.model.getQueryArgv('from') === 'learn'
    const isForSeries = isSeries(this.model.get())
    const count = Number(isForSeries) + Number(isFromLearn)
    // If a deep link has opened this page or the page below it, there may be no page to go back to.
    const hasWayBack = page.getCurrentRoutes().length > count + 1
    if (count && hasWayBack) page.back(count)
    else page.replaceCurrent(withQuery(isForSeries ? '/lesson' : '/learn', { contentId: this.model.courseId }))
  },

  render() {
    const { model, payType, isLoading } = this
    const course = model.get()
    return {
      data: course,
      loading: { ...model.record.loading, onRetry: () => this.fetch() },
      totalCoins: this.rechargeModel.getTotalCoins(),
      payType,
      isLoading: isLoading || getCourseRedirectUrl(course, '/lesson') !== '',
    }
  },
})
export type LessonCartController = InstanceType<typeof LessonCartController>
