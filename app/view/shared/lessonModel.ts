import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toggleRow } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { payBridge } from '@/core/purchase/payBridge'
import { parseServerTime } from '@/core/util/dates'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import type { EducationCourse } from './educationTypes'
import { fetchWithSessionCheck } from './fetchWithSessionCheck'
import { buyCourse, ownsCourse, recordCourseOwnership } from './ownership'

const toCourse = (course: EducationCourse) => ({
  ...course,
  key: course.educationCourseId,
  price: course.price ?? 0,
  images: (course.images ?? []).map((image) => ({ key: image, image })),
  introduces: (course.introduces ?? []).map((part) => ({ ...part, key: part.educationCourseSummaryExtendId })),
  clientName: course.teacherName || course.clientName,
  clientImage: course.teacherImage || course.clientImage,
})

/** A course, or an empty record until the course is loaded. */
export type Course = Immutable<ReturnType<typeof toCourse>>

async function loadCourse(get: typeof fetchData.onTap, educationCourseId: string) {
  const params = { educationCourseId, fobidAutoApply: true }
  const course = await fetchWithSessionCheck<EducationCourse | null>(get, '/education/getCourse', params)
  if (course) await recordCourseOwnership(course.educationCourseId, course)
  return course && toCourse(course)
}

export const getSharedCourse = createSharedStateGetter(
  (owner, educationCourseId) => new LoadedRecord(owner, (get) => loadCourse(get, educationCourseId)),
)

const toTimestamp = (time = '') => parseServerTime(time).getTime()
const isTimeSet = (time?: string) => Boolean(time) && time !== '0001-01-01 00:00:00'

/** Returns an error message if the user can't buy the series now: some series are only on sale for a certain time. */
export function getNotOnSaleMessage(course: Course) {
  const [begin, end] = [course.get('beginTime'), course.get('endTime')]
  if (course.get('type') !== EducationCourseTypeEnum.SERIES || !isTimeSet(begin) || !isTimeSet(end)) return
  if (getServerTime() < toTimestamp(begin) || toTimestamp(end) < getServerTime()) return '目前不在报名时间内，无法购买'
}

/** "pqo" is a payment with the app's own coins. "free" is for courses that cost nothing. */
export type PayType = 'wechat' | 'ali' | 'pqo' | 'free'

/** The course or series whose id is in the screen's URL. */
export const lessonModel = Models.createClass({
  courseId: '',
  record: declareField<ReturnType<typeof getSharedCourse>>(),

  initialize() {
    this.courseId = this.getQueryArgv('seriesContentId') ?? this.getQueryArgv('contentId') ?? ''
    this.record = getSharedCourse(this, this.courseId)
  },

  fetch() {
    return this.record.fetch()
  },

  /**
   * Returns the course. If the user has just paid, the server may not know about the payment yet. In this case, sets
   * `isApply` to 1, which marks the course as owned.
   */
  get() {
    const course = this.record.get()
    return ownsCourse(course) ? course.setIn(['courseClient', 'isApply'], 1) : course
  },

  /**
   * Buys the course, or enrolls the user if it's free. Calls `onOwned` as soon as the user owns the course, which may
   * be after the returned promise has resolved.
   */
  buy(payType: PayType, onOwned?: () => void) {
    const seenCourse = this.record.getSeenRecord()
    const educationCourseId = seenCourse.get('educationCourseId') ?? this.courseId
    const params = { educationCourseId }
    const orders = {
      wechat: payBridge.wechat('/course/wechatAppBuy', params),
      ali: payBridge.alipay('/course/alipayAppBuy', params),
      pqo: payBridge.coins('/course/coinBuy', params),
      free: () => sendToServer.get('/Education/FreeApply', params),
    }
    return buyCourse({
      educationCourseId,
      seenCourse,
      toOffer: (course) => ({ price: course.get('price'), obstacle: getNotOnSaleMessage(course) }),
      load: async () => {
        const now = await loadCourse(fetchData.onTap, this.courseId)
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

  /** Bookmarks the course, or removes the bookmark. */
  async collect() {
    const contentId = this.get().get('contentId')
    if (!contentId) return
    await toggleRow(this.record, this.courseId, {
      statePath: ['isCollect'],
      otherStatePaths: [['visitClient', 'collectNum']],
      subject: { contentId },
      send: () => http.post('/content/collect', { contentId }),
    })
  },

  /**
   * Resolves to true if the user hasn't rated the course yet, and to undefined if the request failed. There is no error
   * message in this case.
   */
  async isFirstScore() {
    const { data } = await http.post<{ isFirst: boolean }>('/education/isFirstScore', {
      educationCourseId: this.courseId,
    })
    return data?.isFirst
  },

  /** Resolves to true if the rating was saved. */
  rateCourse(scoreGrade: number, evaluateContent: string) {
    const { courseId: educationCourseId } = this
    return sendToServer('/education/setCourseScore', { educationCourseId, scoreGrade, evaluateContent })
  },

  async checkIsBindWx() {
    const response = await fetchData<{ isBindWeixin: boolean }>('/bind/GetBriefCommunityBind')
    return response?.isBindWeixin
  },
})
export type lessonModel = InstanceType<typeof lessonModel>
