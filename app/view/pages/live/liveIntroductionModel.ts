import { List } from 'immutable'
import { followRowUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { http, isResponseMissing } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { payBridge } from '@/core/purchase/payBridge'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { confirmAndDelete, deleteRecord } from '@/view/shared/deletion'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import {
  getFullyBookedMessage,
  getLessonPrice,
  type LiveLesson,
  type LiveLessonCard,
  loadLiveLesson,
} from '@/view/shared/liveLesson'
import { buyCourse, isEnrolled } from '@/view/shared/ownership'

/** The live lesson or series whose id is in the screen's URL. */
export const liveIntroductionModel = Models.createClass({
  educationCourseId: '',
  infoData: declareField<LoadedRecord<LiveLesson>>(),
  recommendData: List<Immutable<LiveLessonCard>>(),

  initialize() {
    this.educationCourseId = this.getSegment(2) ?? ''
    this.infoData = new LoadedRecord(this, (get) =>
      loadLiveLesson((path, params) => fetchWithSessionCheck(get, path, params), this.educationCourseId),
    )
  },

  fetch() {
    return this.infoData.fetch()
  },

  async recommend() {
    const lessons = await fetchData.quietly<LiveLessonCard[]>('/course/randCourseRecommend')
    if (!lessons) return
    this.recommendData = toImmutable(lessons)
    this.change()
  },

  /**
   * Enrolls the user, and starts the payment if there is a price. `seenLesson` is the lesson as the user saw it: if the
   * price has changed since, the user has to confirm the new one. `code` is the lesson's password, if it has one.
   * `onOwned` is called when the user is enrolled, which may be after they've left this screen.
   */
  enrol(seenLesson: Immutable<LiveLesson>, { code = '', onOwned }: { code?: string; onOwned?(): void } = {}) {
    const { educationCourseId } = this
    const orderByWechat = payBridge.wechat('/course/wechatAppBuy', { educationCourseId })
    return buyCourse({
      educationCourseId: seenLesson.get('educationCourseId'),
      seenCourse: seenLesson,
      toOffer: (lesson) => ({ price: getLessonPrice(lesson), obstacle: getFullyBookedMessage(lesson) }),
      load: async () => {
        const now = await loadLiveLesson(fetchData.onTap, educationCourseId)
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

  /**
   * Enrolls the user without a payment. Resolves to true on success, to 'refused' if the server rejects the request,
   * e.g. because of a wrong password, and to undefined if there's no response.
   */
  async apply(code: string) {
    const { educationCourseId } = this
    const response = await http.post<{ isApply: number }>('/course/apply', { educationCourseId, code })
    if (response.code === 0) return isEnrolled(response.data.isApply)
    message(response.msg)
    return isResponseMissing(response) ? undefined : 'refused'
  },

  follow() {
    return followRowUser(this.infoData, this.educationCourseId, this.infoData.get().get('clientId'))
  },

  deleteLesson() {
    const { educationCourseId } = this
    confirmAndDelete(this, '是否删除该课程，不可回退操作？！', () => deleteRecord('/course/del', { educationCourseId }))
  },
  endLesson() {
    return sendToServer('/course/finish', { educationCourseId: this.educationCourseId })
  },

  /** Saves the phone number to which the server sends text messages about starting lessons. */
  async markPhone(phone: string) {
    const isSaved = await sendToServer('/account/modPhone', { phone })
    // Reload the user's data, so that the next lesson doesn't ask for the number again.
    if (isSaved) new loginClientModel().fetch()
    return isSaved
  },
})
export type liveIntroductionModel = InstanceType<typeof liveIntroductionModel>
