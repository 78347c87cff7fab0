import { analyseModule } from '@/core/errors/analyseModule'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { payBridge } from '@/core/purchase/payBridge'
import { buy } from '@/core/purchase/purchase'
import { message } from '@/core/util/message'
import { settleCourses } from '@/view/shared/ownership'
import type { GuidePage } from './guideTypes'

/** Names the guide among everything on sale. */
export const GUIDE = 'guide'

/** What unlocking the guide costs this user, in yuan. */
interface NewbieUnlockSheet {
  actualPrice: number
  /** What the user owns of it already, and what is taken off for that. */
  hadBuyTotalNums: number
  hadBuyTotalPrice: number
  /** What is left to pay. */
  totalPrice: number
}

/** The list of the school's courses for beginners. Who has bought one pays less for the guide. */
const FIRST_COURSES = { type: 4, pageIndex: 0, pageSize: 100 }

const orderByWechat = payBridge.wechat('/course/buyNewbieGuideCourse')

const track = (event: string) => analyseModule.trackEventWithMap(event, { page: '新手栏目' })

export const newbieUnlockModel = Models.createClass({
  sheet: slot<LoadedRecord<NewbieUnlockSheet>>(),

  initialize() {
    this.sheet = new LoadedRecord<NewbieUnlockSheet>(this, '/education/unLockNewbieGuide')
  },
  fetch() {
    return this.sheet.fetch()
  },

  /** Pays for the guide, or takes it where nothing is left to pay. */
  unlock() {
    track('click_pay')
    return buy({
      item: GUIDE,
      read: { price: this.sheet.getRead().get('totalPrice') },
      load: async () => {
        const guide = await ask.onTap<GuidePage>('/education/getNewbieGuide', { type: 1, pageIndex: 0, pageSize: 1 })
        if (!guide || !(await this.sheet.fetchOnTap())) return
        return { isOwned: !guide.isLock, price: this.sheet.get().get('totalPrice') }
      },
      getDeducted: async () => {
        const guide = await ask.onTap<GuidePage>('/education/getNewbieGuide', FIRST_COURSES)
        return guide && settleCourses((guide.courseGuide ?? []).map(({ courseId }) => courseId))
      },
      order: ({ price }) => (price ? orderByWechat() : tell('/education/applyByNewbieGuide')),
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        message('解锁成功')
        // The user may have left this sheet meanwhile and opened it anew.
        if (page.getCurrentRoutes().at(-1)?.name === 'newbie/unlock') page.back()
        track('pay_success')
      },
    })
  },
})
export type newbieUnlockModel = InstanceType<typeof newbieUnlockModel>
