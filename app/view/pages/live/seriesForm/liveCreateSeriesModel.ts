import { is } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { sendOnce } from '@/core/sending/sendOnce'
import { drafts } from '@/core/sending/useDraft'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { rec } from '@/core/util/immutable'
import { deleteRecord } from '@/view/shared/deletion'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { findOwn, loadOwnLesson } from '../ownLesson'

/** What a teacher writes about a series. */
export interface SeriesFields {
  image: string
  title: string
  summary: string
  /** As it was typed; empty or 0 for none. */
  price: string
}

const DRAFT = 'live series'
const NOTHING: SeriesFields = { image: '', title: '', summary: '', price: '' }

/** In yuan with two decimals, as the service wants it. What is less than a cent is left out. */
export function toCents(price: number) {
  const [yuan, cents = ''] = String(price).split('.')
  return `${yuan}.${cents.slice(0, 2).padEnd(2, '0')}`
}

/** A new series, which is a draft until it is published, or the one that the screen's address names. */
export const liveCreateSeriesModel = Models.createClass({
  contentId: slot<string | null>(),
  /** The series as the service has it. */
  series: slot<LoadedRecord<LiveLesson>>(),
  /** What the form began with. */
  former: NOTHING,
  teacherInfo: NOTHING,

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
    if (!this.contentId) this.teacherInfo = drafts.get(DRAFT, NOTHING)
    this.series = new LoadedRecord(this, async (get) => {
      const series = await loadOwnLesson(get, this.contentId, this)
      if (series) {
        const { image = '', title = '', summary = '', price = 0 } = series
        this.former = this.teacherInfo = { image, title, summary, price: String(price) }
      }
      return series
    })
  },

  fetch() {
    return this.series.fetch()
  },

  dataOnChange(changes: Partial<SeriesFields>) {
    this.teacherInfo = { ...this.teacherInfo, ...changes }
    if (!this.contentId) drafts.set(DRAFT, this.teacherInfo)
    this.change()
  },
  /** The series stands already, and leaving would lose something. */
  isChanged() {
    return this.contentId !== null && !is(rec(this.teacherInfo), rec(this.former))
  },

  /** Gives the id of the new series; nothing after a failure, of which the teacher has read. */
  async createSeries(price: number) {
    const { image, title, summary } = this.teacherInfo
    const series = { image, title: title.trim(), summary, price: toCents(price) }
    const sent = await sendOnce('live series', {
      words: series,
      send: () => http.post<number>('/course/addSeries', series),
      find: findOwn('series', (own) => own.title === series.title && own.image === image),
      revise: (educationCourseId) => tell('/course/mod', { ...series, educationCourseId }),
    })
    if (!sent) return
    drafts.forget(DRAFT)
    appEventBus.trigger(appEvents.PUBLISH_LIVE_LESSON)
    return sent.data
  },
  mod(price: number) {
    return tell('/course/mod', { ...this.series.get().toJS(), ...this.teacherInfo, price })
  },
  deleteSeries() {
    return deleteRecord('/course/del', { educationCourseId: this.contentId })
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
