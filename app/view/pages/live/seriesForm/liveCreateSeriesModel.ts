import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { drafts } from '@/core/sending/useDraft'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { createDraftQuestion } from '@/view/shared/createDraftQuestion'
import { deleteRecord } from '@/view/shared/deletion'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { loadOwnLesson } from '../ownLesson'
import { parseSeriesPrice } from '../price'
import { publishLesson } from '../publishLesson'
import { updateDisplayedTitle } from '../updateDisplayedTitle'

interface SeriesFormFields {
  image: string
  title: string
  summary: string
  /** Price in yuan, as the teacher has typed it. Empty or "0" if the series is free. */
  price: string
}

function toSeriesFormFields(series: Immutable<LiveLesson>): SeriesFormFields {
  const { image = '', title = '', summary = '', price = '' } = series.toJS() as Partial<LiveLesson>
  return { image, title, summary, price: String(price) }
}

/**
 * Formats a price in yuan with two decimals, e.g. "39.90", as the server expects it for a new series. Further digits
 * are cut off.
 */
export function formatTwoDecimals(price: number) {
  const [yuan, cents = ''] = String(price).split('.')
  return `${yuan}.${cents.slice(0, 2).padEnd(2, '0')}`
}

function toRequestBody({ image, title, summary, price: typed }: SeriesFormFields) {
  const missing =
    (!image && '请上传课程封面') || (!title.trim() && '请输入课程名称') || (!summary.trim() && '请输入课程描述')
  if (missing) return void message(missing)
  const price = parseSeriesPrice(typed)
  return price === undefined ? undefined : { image, title, summary, price }
}

function toNewSeriesBody(fields: SeriesFormFields) {
  const series = toRequestBody(fields)
  return series && { ...series, title: series.title.trim(), price: formatTwoDecimals(series.price) }
}

/**
 * The series form. If the screen's URL has a `contentId`, the form edits that series. Otherwise it creates a new one.
 * The user's input is a draft until the server has saved it.
 */
export const liveCreateSeriesModel = Models.createClass({
  contentId: declareField<string | null>(),
  draftName: '',
  /** The series as saved on the server. Empty for a new one. */
  series: declareField<LoadedRecord<LiveLesson>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
    this.draftName = this.contentId ? `live series ${this.contentId}` : 'live series'
    const askAboutDraft = createDraftQuestion(this.draftName, this.__controller.__key)
    this.series = new LoadedRecord(this, async (get) => {
      await askAboutDraft()
      return loadOwnLesson(get, this.contentId, this)
    })
  },

  fetch() {
    return this.series.fetch()
  },

  /** The current values of the form. Despite its name, this isn't about the teacher. */
  get teacherInfo(): SeriesFormFields {
    return drafts.get(this.draftName, toSeriesFormFields(this.series.get()))
  },
  dataOnChange(changes: Partial<SeriesFormFields>) {
    drafts.set(this.draftName, { ...this.teacherInfo, ...changes })
    this.change()
  },

  /** Publishes the series and resolves to its id. */
  async createSeries() {
    const draft = this.teacherInfo
    const series = toNewSeriesBody(draft)
    const seriesId = series && (await publishLesson('/course/addSeries', series))
    // Keep the draft if the teacher has changed it in the meantime.
    if (seriesId && this.teacherInfo === draft) drafts.discard(this.draftName)
    return seriesId
  },
  /** Saves the changes to an existing series. */
  async mod() {
    const series = toRequestBody(this.teacherInfo)
    if (!series || !(await sendToServer('/course/mod', { ...this.series.get().toJS(), ...series }))) return false
    drafts.discard(this.draftName)
    updateDisplayedTitle(this.contentId, series.title)
    return true
  },
  async deleteSeries() {
    const isDeleted = await deleteRecord('/course/del', { educationCourseId: this.contentId })
    if (isDeleted) drafts.discard(this.draftName)
    return isDeleted
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
