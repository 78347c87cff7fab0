import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { type Rows, toggleRow } from '@/core/list/rows'
import { payBridge } from '@/core/purchase/payBridge'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { EducationCourse } from './educationTypes'
import { buyCourse, isOwned, reconcileCourse } from './ownership'

const complete = (course: EducationCourse) => ({
  ...course,
  key: course.educationCourseId,
  images: (course.images ?? []).map((image) => ({ key: image, image })),
  introduces: (course.introduces ?? []).map((part) => ({ ...part, key: part.educationCourseSummaryExtendId })),
  clientName: course.teacherName || course.clientName,
  clientImage: course.teacherImage || course.clientImage,
})

/** A course as the screens hold it. It has no id before it has been fetched. */
export type Course = Immutable<ReturnType<typeof complete>>

const noCourse = toImmutable({}) as unknown as Course

/** What any screen fetched last of each course: the next one shows it at once. */
let cache = new Map<string, Course>()
onUserLeave(() => {
  cache = new Map()
})

/** "pqo" pays with coins, "free" is for courses that cost nothing. */
export type PayType = 'wechat' | 'ali' | 'pqo' | 'free'

/** The course or series that the screen's address names. */
export const lessonModel = Models.createClass({
  courseId: '',
  course: noCourse,
  /** The last load was refused or never answered. */
  hasFailed: false,
  /** The course as the only row of a list. */
  self: slot<Rows<Course>>(),

  initialize() {
    this.courseId = this.getQueryArgv('seriesContentId') ?? this.getQueryArgv('contentId') ?? ''
    this.course = cache.get(this.courseId) ?? noCourse
    this.self = { getItem: () => this.course, setItem: (course) => this.hold(course), change: () => this.change() }
  },

  /** For who has just paid it is another record: a page draws its list again only then. */
  get() {
    return isOwned(this.course) ? this.course.setIn(['courseClient', 'isApply'], 1) : this.course
  },

  hold(course: Course, courses = cache) {
    this.course = course
    courses.set(this.courseId, course)
  },

  /** Gives the course as it is now. With `ask.onTap` the user reads that the network fails. */
  async fetch(load: typeof ask.onTap = ask) {
    const courses = cache
    const params = { educationCourseId: this.courseId, fobidAutoApply: true }
    const course = await load<EducationCourse | null>('/education/getCourse', params)
    if (course) await reconcileCourse(course.educationCourseId, course)
    this.hasFailed = !course
    if (course) this.hold(toImmutable(complete(course)), courses)
    this.change()
    return course
  },

  /** `onOwned` runs when the user owns the course: see `buy` in core/purchase. */
  buy(payType: PayType, onOwned?: () => void) {
    const educationCourseId = this.course.get('educationCourseId') ?? this.courseId
    const course = { educationCourseId }
    const orders = {
      wechat: payBridge.wechat('/course/wechatAppBuy', course),
      ali: payBridge.alipay('/course/alipayAppBuy', course),
      pqo: () => tell('/course/coinBuy', course),
      free: () => tell.get('/Education/FreeApply', course),
    }
    return buyCourse({
      educationCourseId,
      load: () => this.fetch(ask.onTap),
      partsPath: '/education/getSeriesCourse',
      order: orders[payType],
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        this.change()
        onOwned?.()
      },
    })
  },

  /** Collects the course, or takes that back. */
  async collect() {
    const contentId = this.course.get('contentId')
    if (!contentId) return
    await toggleRow(this.self, this.courseId, {
      mark: ['isCollect'],
      answerMark: ['visitClient', 'collectNum'],
      send: () => http.post('/content/collect', { contentId }),
    })
  },

  /** Whether the user has not rated the course yet; nothing when that is unknown, of which nobody needs to read. */
  async isFirstScore() {
    const { data } = await http.post<{ isFirst: boolean }>('/education/isFirstScore', {
      educationCourseId: this.courseId,
    })
    return data?.isFirst
  },

  /** Gives whether the service has taken the rating. */
  rateCourse(scoreGrade: number, evaluateContent: string) {
    return tell('/education/setCourseScore', { educationCourseId: this.courseId, scoreGrade, evaluateContent })
  },

  /** Whether the user's account is bound to WeChat. */
  async checkIsBindWx() {
    const answer = await ask<{ isBindWeixin: boolean }>('/bind/GetBriefCommunityBind')
    return answer?.isBindWeixin
  },
})
export type lessonModel = InstanceType<typeof lessonModel>
