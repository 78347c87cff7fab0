import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { toggleRow } from '@/core/list/rows'
import { payBridge } from '@/core/purchase/payBridge'
import { sendOnce } from '@/core/sending/sendOnce'
import { readTime } from '@/core/util/dates'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { serviceTime } from '@/core/util/serviceTime'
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

/** What the service says of the course or series now. */
async function load(get: typeof ask.onTap, educationCourseId: string) {
  const params = { educationCourseId, fobidAutoApply: true }
  const course = await get<EducationCourse | null>('/education/getCourse', params)
  if (course) await reconcileCourse(course.educationCourseId, course)
  return course && complete(course)
}

export const openCourse = lasting(
  (owner, educationCourseId) => new LoadedRecord(owner, (get) => load(get, educationCourseId)),
)

const timeOf = (time = '') => readTime(time).getTime()
const isSet = (time?: string) => Boolean(time) && time !== '0001-01-01 00:00:00'

/** Some series are sold for a while only. At other times this tells the user so. */
export function getSaleObstacle(course: Course) {
  const [begin, end] = [course.get('beginTime'), course.get('endTime')]
  if (course.get('type') !== EducationCourseTypeEnum.SERIES || !isSet(begin) || !isSet(end)) return
  if (serviceTime() < timeOf(begin) || timeOf(end) < serviceTime()) return '目前不在报名时间内，无法购买'
}

/** "pqo" pays with coins, "free" is for courses that cost nothing. */
export type PayType = 'wechat' | 'ali' | 'pqo' | 'free'

/** The course or series that the screen's address names. */
export const lessonModel = Models.createClass({
  courseId: '',
  record: slot<ReturnType<typeof openCourse>>(),

  initialize() {
    this.courseId = this.getQueryArgv('seriesContentId') ?? this.getQueryArgv('contentId') ?? ''
    this.record = openCourse(this, this.courseId)
  },

  fetch() {
    return this.record.fetch()
  },

  /** For who has just paid it is another record: a page draws its list again only then. */
  get() {
    const course = this.record.get()
    return isOwned(course) ? course.setIn(['courseClient', 'isApply'], 1) : course
  },

  /** `onOwned` runs when the user owns the course: see `buy` in core/purchase. */
  buy(payType: PayType, onOwned?: () => void) {
    const read = this.record.getRead()
    const educationCourseId = read.get('educationCourseId') ?? this.courseId
    const params = { educationCourseId }
    const orders = {
      wechat: payBridge.wechat('/course/wechatAppBuy', params),
      ali: payBridge.alipay('/course/alipayAppBuy', params),
      pqo: payBridge.coins('/course/coinBuy', params),
      free: () => tell.get('/Education/FreeApply', params),
    }
    return buyCourse({
      educationCourseId,
      read,
      toOffer: (course) => ({ price: course.get('price'), obstacle: getSaleObstacle(course) }),
      load: async () => {
        const now = await load(ask.onTap, this.courseId)
        if (!now) return
        this.record.set(toImmutable(now))
        return this.record.get()
      },
      partsPath: '/education/getSeriesCourse',
      order: ({ price }) => orders[price ? payType : 'free'](),
      isOnTop: () => this.isOnTop(),
      onOwned: () => {
        this.change()
        onOwned?.()
      },
    })
  },

  /** Collects the course, or takes that back. */
  async collect() {
    const contentId = this.get().get('contentId')
    if (!contentId) return
    await toggleRow(this.record, this.courseId, {
      mark: ['isCollect'],
      answerMark: ['visitClient', 'collectNum'],
      subject: { contentId },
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

  /** Rates the course, once. Gives whether the service has taken the rating. */
  async rateCourse(scoreGrade: number, evaluateContent: string) {
    const { courseId: educationCourseId } = this
    const sent = await sendOnce<unknown>(`rating ${educationCourseId}`, {
      words: [scoreGrade, evaluateContent],
      send: () => http.post('/education/setCourseScore', { educationCourseId, scoreGrade, evaluateContent }),
      find: async () => {
        const isFirst = await this.isFirstScore()
        return isFirst === undefined ? undefined : !isFirst || null
      },
    })
    return Boolean(sent)
  },

  /** Whether the user's account is bound to WeChat. */
  async checkIsBindWx() {
    const answer = await ask<{ isBindWeixin: boolean }>('/bind/GetBriefCommunityBind')
    return answer?.isBindWeixin
  },
})
export type lessonModel = InstanceType<typeof lessonModel>
