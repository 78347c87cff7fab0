import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { payBridge } from '@/core/purchase/payBridge'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { askAndDelete, deleteRecord } from '@/view/shared/deletion'
import { getPlaceObstacle, type LiveLesson, type LiveLessonCard, loadLesson, priceOf } from '@/view/shared/liveLesson'
import { buyCourse, isApplied } from '@/view/shared/ownership'

/** The live lesson or series that the screen's address names. */
export const liveIntroductionModel = Models.createClass({
  educationCourseId: '',
  infoData: slot<LoadedRecord<LiveLesson>>(),
  recommendData: List<Immutable<LiveLessonCard>>(),

  initialize() {
    this.educationCourseId = this.getSegment(2) ?? ''
    this.infoData = new LoadedRecord(this, (get) => loadLesson(get, this.educationCourseId))
  },

  fetch() {
    return this.infoData.fetch()
  },

  async recommend() {
    const lessons = await ask.quietly<LiveLessonCard[]>('/course/randCourseRecommend')
    if (!lessons) return
    this.recommendData = toImmutable(lessons)
    this.change()
  },

  /**
   * Enrols the user, who has `read` the offer, and pays where that costs something. `onOwned` runs when the user is in: see
   * `buy` in core/purchase.
   */
  enrol(read: Immutable<LiveLesson>, { code = '', onOwned }: { code?: string; onOwned?(): void } = {}) {
    const { educationCourseId } = this
    const orderByWechat = payBridge.wechat('/course/wechatAppBuy', { educationCourseId })
    return buyCourse({
      educationCourseId: read.get('educationCourseId'),
      read,
      toOffer: (lesson) => ({ price: priceOf(lesson), obstacle: getPlaceObstacle(lesson) }),
      load: async () => {
        const now = await loadLesson(ask.onTap, educationCourseId)
        if (!now) return
        this.infoData.set(toImmutable(now))
        return this.infoData.get()
      },
      partsPath: '/course/getSeriesCourse',
      order: ({ price }) => (price ? orderByWechat() : this.apply(code)),
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        this.change()
        onOwned?.()
      },
    })
  },

  /** Asks for a place where nothing has to be paid. */
  async apply(code: string) {
    const { educationCourseId } = this
    const answer = await http.post<{ isApply: number }>('/course/apply', { educationCourseId, code })
    if (answer.code === 0) return isApplied(answer.data.isApply)
    message(answer.msg)
    return isUnanswered(answer) ? undefined : 'refused'
  },

  /** Follows the teacher, or ends that. */
  follow() {
    return followRow(this.infoData, this.educationCourseId, this.infoData.get().get('clientId'))
  },

  /** Asks the teacher, deletes the lesson and leaves its page. */
  deleteLesson() {
    const { educationCourseId } = this
    askAndDelete(this, '是否删除该课程，不可回退操作？！', () => deleteRecord('/course/del', { educationCourseId }))
  },
  /** Gives whether the service has done it. */
  endLesson() {
    return tell('/course/finish', { educationCourseId: this.educationCourseId })
  },

  /** Saves where the user hears that a lesson begins. Gives whether the service has taken the number. */
  async markPhone(phone: string) {
    const isSaved = await tell('/account/modPhone', { phone })
    // The next lesson need not ask again.
    if (isSaved) new loginClientModel().fetch()
    return isSaved
  },
})
export type liveIntroductionModel = InstanceType<typeof liveIntroductionModel>
