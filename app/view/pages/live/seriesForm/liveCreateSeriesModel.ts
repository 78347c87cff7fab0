import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { drafts } from '@/core/sending/useDraft'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { deleteRecord } from '@/view/shared/deletion'
import { FormDraft } from '@/view/shared/FormDraft'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { findOwn, loadOwnLesson } from '../ownLesson'
import { readSeriesPrice } from '../price'
import { publishDraft } from '../publishDraft'
import { showLessonTitle } from '../showLessonTitle'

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

/** A series that stands already, as its teacher changes it. */
type Series = Omit<LiveLesson, keyof SeriesFields> & SeriesFields

function toWritten(series: Immutable<Series>): SeriesFields {
  const { image, title, summary, price } = { ...NOTHING, ...(series.toJS() as Series) }
  return { image, title, summary, price }
}

/** With the price as the service gives it back: 39.9 for "39.90". */
function toKept(series: Immutable<Series>): SeriesFields {
  const { price, ...others } = toWritten(series)
  return { ...others, price: String(Number(price) || price) }
}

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
  series: slot<LoadedRecord<Series>>(),
  /** What the service doesn't have of that. */
  draft: slot<FormDraft<Series>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
    this.series = new LoadedRecord(this, (get) => {
      const load = async () => {
        const series = await loadOwnLesson(get, this.contentId, this)
        return series && { ...series, price: String(series.price ?? 0) }
      }
      return this.draft.load(load, this.__controller.__key)
    })
    this.draft = new FormDraft<Series>(`series ${this.contentId}`, this.series, toKept)
  },

  fetch() {
    return this.series.fetch()
  },

  /** What the form holds. */
  get teacherInfo(): SeriesFields {
    return this.contentId ? toWritten(this.series.get()) : drafts.get(DRAFT, NOTHING)
  },
  dataOnChange(changes: Partial<SeriesFields>) {
    if (this.contentId) {
      this.series.set(this.series.get().merge(changes))
      this.draft.keep()
    } else {
      drafts.set(DRAFT, { ...this.teacherInfo, ...changes })
      this.change()
    }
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
    const series = toSeries(this.teacherInfo)
    if (!series) return false
    const send = () => tell('/course/mod', { ...this.series.get().toJS(), ...series })
    const isSaved = await this.draft.saves.run(() => this.draft.send(send))
    if (isSaved) showLessonTitle(this.contentId, series.title)
    return isSaved
  },
  async deleteSeries() {
    const isDeleted = await deleteRecord('/course/del', { educationCourseId: this.contentId })
    // Of a deleted series nothing is left to save.
    if (isDeleted) this.draft.giveUp()
    return isDeleted
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
