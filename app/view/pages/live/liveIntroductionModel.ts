import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { payBridge } from '@/core/purchase/payBridge'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { askAndDelete, deleteRecord } from '@/view/shared/deletion'
import type { LiveLesson, LiveLessonCard } from '@/view/shared/liveLesson'
import { buyCourse, reconcileCourse } from '@/view/shared/ownership'

/** The live lesson or series that the screen's address names. */
export const liveIntroductionModel = Models.createClass({
  educationCourseId: '',
  infoData: slot<LoadedRecord<LiveLesson>>(),
  recommendData: List<Immutable<LiveLessonCard>>(),

  initialize() {
    this.educationCourseId = this.getSegment(2) ?? ''
    this.infoData = new LoadedRecord(this, () => this.load(ask))
  },

  /** With `ask.onTap` the user reads that the network fails. */
  async load(get: typeof ask.onTap) {
    const lesson = await get<LiveLesson | null>('/course/get', { educationCourseId: this.educationCourseId })
    if (lesson) await reconcileCourse(lesson.educationCourseId, lesson)
    return lesson && { ...lesson, images: lesson.images ?? [] }
  },

  fetch() {
    return this.infoData.fetch()
  },

  async recommend() {
    const lessons = await ask<LiveLessonCard[]>('/course/randCourseRecommend')
    if (lessons) this.recommendData = toImmutable(lessons)
    this.change()
  },

  /** Enrols the user where nothing has to be paid. `onOwned` runs when the user is in: see `buy` in core/purchase. */
  apply(code: string, onOwned?: () => void) {
    const { educationCourseId } = this
    return this.enrol(async () => {
      const answer = await ask.post<{ isApply: number }>('/course/apply', { educationCourseId, code })
      return answer?.isApply === 1
    }, onOwned)
  },

  wxPay(onOwned?: () => void) {
    const { educationCourseId } = this
    return this.enrol(payBridge.wechat('/course/wechatAppBuy', { educationCourseId }), onOwned)
  },

  enrol(order: Parameters<typeof buyCourse>[0]['order'], onOwned?: () => void) {
    return buyCourse({
      educationCourseId: this.infoData.get().get('educationCourseId'),
      load: async () => {
        const lesson = await this.load(ask.onTap)
        if (lesson) this.infoData.set(toImmutable(lesson))
        return lesson
      },
      partsPath: '/course/getSeriesCourse',
      order,
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        this.change()
        onOwned?.()
      },
    })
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
