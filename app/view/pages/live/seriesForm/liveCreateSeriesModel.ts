import { is } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { drafts } from '@/core/sending/useDraft'
import { rec } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { deleteRecord } from '@/view/shared/deletion'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { findOwn, loadOwnLesson } from '../ownLesson'
import { readSeriesPrice } from '../price'
import { publishDraft } from '../publishDraft'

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

/** What the service gets. Nothing when something is missing, and the teacher has read what. */
function toSeries({ image, title, summary, price: typed }: SeriesFields) {
  const missing =
    (!image && '请上传课程封面') || (!title.trim() && '请输入课程名称') || (!summary.trim() && '请输入课程描述')
  if (missing) return void message(missing)
  const price = readSeriesPrice(typed)
  return price === undefined ? undefined : { image, title, summary, price }
}

/** The same of a new one. */
function toNewSeries(written: SeriesFields) {
  const series = toSeries(written)
  return series && { ...series, title: series.title.trim(), price: toCents(series.price) }
}

/** A new series, which is a draft until it is published, or the one that the screen's address names. */
export const liveCreateSeriesModel = Models.createClass({
  contentId: slot<string | null>(),
  /** The series as the service has it. */
  series: slot<LoadedRecord<LiveLesson>>(),
  /** What the form began with. */
  former: NOTHING,
  /** What the teacher has made of it. */
  changed: NOTHING,

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
    this.series = new LoadedRecord(this, async (get) => {
      const series = await loadOwnLesson(get, this.contentId, this)
      if (series) {
        const { image = '', title = '', summary = '', price = 0 } = series
        this.former = this.changed = { image, title, summary, price: String(price) }
      }
      return series
    })
  },

  fetch() {
    return this.series.fetch()
  },

  /** What the form holds. */
  get teacherInfo(): SeriesFields {
    return this.contentId ? this.changed : drafts.get(DRAFT, NOTHING)
  },
  dataOnChange(changes: Partial<SeriesFields>) {
    const next = { ...this.teacherInfo, ...changes }
    if (this.contentId) this.changed = next
    else drafts.set(DRAFT, next)
    this.change()
  },
  /** The series stands already, and leaving would lose something. */
  isChanged() {
    return this.contentId !== null && !is(rec(this.changed), rec(this.former))
  },

  /** Gives the id of the new series; nothing after a failure, of which the teacher has read. */
  createSeries() {
    return publishDraft({
      name: DRAFT,
      path: '/course/addSeries',
      get: () => drafts.get(DRAFT, NOTHING),
      forget: () => drafts.forget(DRAFT),
      toBody: toNewSeries,
      find: (series) => findOwn('series', ({ title, image }) => title === series.title && image === series.image),
    })
  },
  /** Gives whether the service has the changes. */
  async mod() {
    const series = toSeries(this.changed)
    return series !== undefined && tell('/course/mod', { ...this.series.get().toJS(), ...series })
  },
  deleteSeries() {
    return deleteRecord('/course/del', { educationCourseId: this.contentId })
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
