import { analyseModule } from '@/core/errors/analyseModule'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { payBridge } from '@/core/purchase/payBridge'
import { buy } from '@/core/purchase/purchase'
import { message } from '@/core/util/message'
import { checkCoursePayments } from '@/view/shared/ownership'
import type { GuideListResponse } from './guideTypes'

/** Id of the beginners' guide for the functions in core/purchase, such as `buy`. */
export const GUIDE_PURCHASE_ITEM_ID = 'guide'

/** What the user has to pay to unlock all videos of the beginners' guide. Prices are in yuan. */
interface NewbieUnlockSheet {
  /** The price before all discounts. */
  actualPrice: number
  /** Number of the guide's courses that the user has already bought. `hadBuyTotalPrice` is the discount for them. */
  hadBuyTotalNums: number
  hadBuyTotalPrice: number
  /** The price after all discounts. */
  totalPrice: number
}

/**
 * Request parameters for the courses on the guide's first tab. The guide is cheaper for users who have bought some of
 * these courses.
 */
const BEGINNER_COURSES_PARAMS = { type: 4, pageIndex: 0, pageSize: 100 }

const orderByWechat = payBridge.wechat('/course/buyNewbieGuideCourse')

const trackEvent = (event: string) => analyseModule.trackEventWithMap(event, { page: '新手栏目' })

export const newbieUnlockModel = Models.createClass({
  prices: declareField<LoadedRecord<NewbieUnlockSheet>>(),

  initialize() {
    this.prices = new LoadedRecord<NewbieUnlockSheet>(this, '/education/unLockNewbieGuide')
  },
  fetch() {
    return this.prices.fetch()
  },

  /** Starts the payment for the guide. If the price is 0 after the discounts, unlocks the guide without a payment. */
  unlock() {
    trackEvent('click_pay')
    return buy({
      item: GUIDE_PURCHASE_ITEM_ID,
      seenOffer: { price: this.prices.getSeenRecord().get('totalPrice') },
      load: async () => {
        const guide = await fetchData.onTap<GuideListResponse>('/education/getNewbieGuide', {
          type: 1,
          pageIndex: 0,
          pageSize: 1,
        })
        if (!guide || !(await this.prices.fetchOnTap())) return
        return { isOwned: !guide.isLock, price: this.prices.get().get('totalPrice') }
      },
      getDiscountItems: async () => {
        const guide = await fetchData.onTap<GuideListResponse>('/education/getNewbieGuide', BEGINNER_COURSES_PARAMS)
        return guide && checkCoursePayments((guide.courseGuide ?? []).map(({ courseId }) => courseId))
      },
      order: ({ price }) => (price ? orderByWechat() : sendToServer('/education/applyByNewbieGuide')),
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        message('解锁成功')
        // Find the page by its route name, not with `isOnTop`: the user may have closed the page that started the
        // payment, and opened a new one.
        if (page.getCurrentRoutes().at(-1)?.name === 'newbie/unlock') page.back()
        trackEvent('pay_success')
      },
    })
  },
})
export type newbieUnlockModel = InstanceType<typeof newbieUnlockModel>
