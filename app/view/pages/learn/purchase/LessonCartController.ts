import { whenLoaded } from '@/components/ui/Loading'
import { splashCounter } from '@/core/device/splashCounter'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { lessonModel, type PayType } from '@/view/shared/lessonModel'
import { leadOn, otherPage } from '@/view/shared/otherPage'
import { rechargeModel } from '@/view/shared/rechargeModel'
import { isSeries } from '../courseOffer'
import { LessonCartView } from './LessonCartView'
import { showPaySuccess } from './PaySuccessDialog'
import { loadPayType, savePayType } from './payType'

/** Where a course or a series is paid. */
export const LessonCartController = Controllers.createClass({
  models: { model: lessonModel, rechargeModel },
  payType: 'wechat' as PayType,
  /** The way of paying that the user likes is still to be found. */
  isLoading: true,

  initialize() {
    this.loadView(whenLoaded(LessonCartView, ({ data, isLoading }) => data.get('educationCourseId') && !isLoading))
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
    await leadOn(this, this.model.get(), '/lesson')
  },
  async fetchTotalCoins() {
    // Guests have none, and would be sent to the login.
    if (page.checkLogin(undefined, true)) await this.rechargeModel.fetchTotalCoins()
  },

  /** Begins with what the user has paid with last, unless that is coins and there are none. */
  async choosePayType() {
    this.payType = await loadPayType()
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
  /** Takes what costs nothing. */
  applyCourse() {
    return this.model.buy('free', () => this.leave())
  },

  /** On to the course, or back to the page that the user comes from. Who has gone elsewhere stays there. */
  leave() {
    if (!this.isOnTop()) return
    const isFromLearn = this.model.getQueryArgv('from') === 'learn'
    const isForSeries = isSeries(this.model.get())
    const count = Number(isForSeries) + Number(isFromLearn)
    // Who has opened this page or the one below it by a link does not come from there.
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
      isLoading: isLoading || otherPage(course, '/lesson') !== '',
    }
  },
})
export type LessonCartController = InstanceType<typeof LessonCartController>
