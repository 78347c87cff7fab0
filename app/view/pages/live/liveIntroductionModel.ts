import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { type Rows, recordIn } from '@/core/list/rows'
import { payBridge } from '@/core/purchase/payBridge'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { LiveLesson, LiveLessonCard } from '@/view/shared/liveLesson'
import { buyCourse, reconcileCourse } from '@/view/shared/ownership'

type Lesson = Immutable<LiveLesson & { key: number }>

/** The live lesson or series that the screen's address names. */
export const liveIntroductionModel = Models.createClass({
  educationCourseId: '',
  /** Absent until it has loaded. */
  infoData: slot<Lesson | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,
  recommendData: List<Immutable<LiveLessonCard>>(),
  /** The lesson as the only row of a list. */
  self: slot<Rows<Lesson>>(),

  initialize() {
    this.educationCourseId = this.getSegment(2) ?? ''
    this.self = recordIn(this, 'infoData')
  },

  /** Gives the lesson as it is now. With `ask.onTap` the user reads that the network fails. */
  async fetch(load: typeof ask.onTap = ask) {
    const lesson = await load<LiveLesson | null>('/course/get', { educationCourseId: this.educationCourseId })
    if (lesson) await reconcileCourse(lesson.educationCourseId, lesson)
    this.hasFailed = !lesson
    if (lesson) this.infoData = toImmutable({ ...lesson, key: lesson.educationCourseId, images: lesson.images ?? [] })
    this.change()
    return lesson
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
      educationCourseId: this.infoData?.get('educationCourseId') ?? this.educationCourseId,
      load: () => this.fetch(ask.onTap),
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
  async follow() {
    const { self, infoData, educationCourseId } = this
    await followRow(self, educationCourseId, infoData?.get('clientId'))
  },

  /** Gives whether the service has done it. */
  delete() {
    return tell('/course/del', { educationCourseId: this.educationCourseId })
  },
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
