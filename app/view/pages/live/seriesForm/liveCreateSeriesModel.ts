import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { drafts } from '@/core/sending/useDraft'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { deleteRecord } from '@/view/shared/deletion'
import { FormDraft } from '@/view/shared/FormDraft'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { loadOwnLesson } from '../ownLesson'
import { parseSeriesPrice } from '../price'
import { publishLesson } from '../publishLesson'
import { updateDisplayedTitle } from '../updateDisplayedTitle'

export interface SeriesFormFields {
  image: string
  title: string
  summary: string
  /** Price in yuan, as the teacher has typed it. Empty or "0" if the series is free. */
  price: string
}

const DRAFT_NAME = 'live series'
const EMPTY_FIELDS: SeriesFormFields = { image: '', title: '', summary: '', price: '' }

/** An existing series while it's being edited. Its `price` is the text in the form, not a number. */
type EditedSeries = Omit<LiveLesson, keyof SeriesFormFields> & SeriesFormFields

function toSeriesFormFields(series: Immutable<EditedSeries>): SeriesFormFields {
  const { image, title, summary, price } = { ...EMPTY_FIELDS, ...(series.toJS() as EditedSeries) }
  return { image, title, summary, price }
}

/**
 * Returns the form's fields for comparison with the saved ones. The server returns 39.9 for a price of "39.90", which
 * mustn't count as an unsaved change.
 */
function toComparableFields(series: Immutable<EditedSeries>): SeriesFormFields {
  const { price, ...others } = toSeriesFormFields(series)
  return { ...others, price: String(Number(price) || price) }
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
 * The series form. If the screen's URL has a `contentId`, the form edits that series. Otherwise it creates a new one,
 * whose draft is stored on the phone until it's published.
 */
export const liveCreateSeriesModel = Models.createClass({
  contentId: declareField<string | null>(),
  series: declareField<LoadedRecord<EditedSeries>>(),
  /** Changes to an existing series that the server may not have yet. */
  draft: declareField<FormDraft<EditedSeries>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
    this.series = new LoadedRecord(this, (get) => {
      const load = async () => {
        const series = await loadOwnLesson(get, this.contentId, this)
        return series && { ...series, price: String(series.price ?? 0) }
      }
      return this.draft.load(load, this.__controller.__key)
    })
    this.draft = new FormDraft<EditedSeries>(`series ${this.contentId}`, this.series, toComparableFields)
  },

  fetch() {
    return this.series.fetch()
  },

  /** The current values of the form. Despite its name, this isn't about the teacher. */
  get teacherInfo(): SeriesFormFields {
    return this.contentId ? toSeriesFormFields(this.series.get()) : drafts.get(DRAFT_NAME, EMPTY_FIELDS)
  },
  dataOnChange(changes: Partial<SeriesFormFields>) {
    if (this.contentId) {
      this.series.set(this.series.get().merge(changes))
      this.draft.keep()
    } else {
      drafts.set(DRAFT_NAME, { ...this.teacherInfo, ...changes })
      this.change()
    }
  },

  /** Publishes the series and resolves to its id. */
  async createSeries() {
    const draft = this.teacherInfo
    const series = toNewSeriesBody(draft)
    const seriesId = series && (await publishLesson('/course/addSeries', series))
    // Keep the draft if the teacher has changed it in the meantime.
    if (seriesId && this.teacherInfo === draft) drafts.discard(DRAFT_NAME)
    return seriesId
  },
  /** Saves the changes to an existing series. */
  async mod() {
    const series = toRequestBody(this.teacherInfo)
    if (!series) return false
    const send = () => sendToServer('/course/mod', { ...this.series.get().toJS(), ...series })
    const isSaved = await this.draft.saves.run(() => this.draft.send(send))
    if (isSaved) updateDisplayedTitle(this.contentId, series.title)
    return isSaved
  },
  async deleteSeries() {
    const isDeleted = await deleteRecord('/course/del', { educationCourseId: this.contentId })
    if (isDeleted) this.draft.giveUp()
    return isDeleted
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
