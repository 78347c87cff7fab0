import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { createRecord, type Immutable } from '@/core/util/immutable'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import { getSharedCourse } from '@/view/shared/lessonModel'
import { isEnrolled, ownsCourseById, recordCourseOwnership } from '@/view/shared/ownership'
import type { LearnData } from './learnTypes'

const getSharedLearnData = createSharedStateGetter(
  (owner, educationCourseId) =>
    new LoadedRecord<LearnData>(owner, async (get) => {
      const data = await fetchWithSessionCheck<LearnData | null>(get, '/v2/education/getStartClass', {
        educationCourseId,
      })
      if (data) await recordCourseOwnership(educationCourseId, data)
      return data
    }),
)

const plainRecordCache = new WeakMap<object, LearnData>()
/**
 * Converts the record to a plain object. Always returns the same object for the same record, so that memoized
 * components don't re-render until new data arrives.
 */
function toPlainObject(record: Immutable<LearnData>) {
  const plain = plainRecordCache.get(record) ?? (record.toJS() as LearnData)
  plainRecordCache.set(record, plain)
  return plain
}

/** The content of the course whose id is in the page's URL, and whether the user owns it. */
export const learnModel = Models.createClass({
  contentId: '',
  /** Id of the series from which the course was opened; "" if it wasn't opened from a series. */
  seriesContentId: '',
  course: declareField<ReturnType<typeof getSharedLearnData>>(),
  series: declareField<ReturnType<typeof getSharedCourse>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.seriesContentId = this.getQueryArgv('seriesContentId') ?? ''
    this.course = getSharedLearnData(this, this.contentId)
    this.series = getSharedCourse(this, this.seriesContentId)
  },

  fetch() {
    return Promise.all([this.course.fetch(), this.seriesContentId && this.series.fetch()])
  },
  /**
   * Whether data that the page needs couldn't be loaded. The series is needed only if the user doesn't own the course,
   * to show the price.
   */
  get hasFailed(): boolean {
    const isSeriesMissing = this.series.hasFailed && this.series.get().isEmpty()
    return this.course.hasFailed || (isSeriesMissing && !this.isApply())
  },

  get data(): LearnData | undefined {
    const record = this.course.get()
    return record.isEmpty() ? undefined : toPlainObject(record)
  },
  /** Prices of what the user can buy here: the series that the course was opened from, or else the course itself. */
  get offer(): Pick<LearnData, 'price' | 'originPrice'> | undefined {
    const series = this.series.get()
    return series.isEmpty() ? this.data : { price: series.get('price'), originPrice: series.get('originPrice') }
  },
  /**
   * Returns the fields that `redirectToCoursePage` needs, except the course's `type`, which the server doesn't send
   * here. Without the type, a series of live lessons is redirected twice: first to the page for single live lessons,
   * then to the page for series.
   */
  getCourseLinkFields() {
    return createRecord({ educationCourseId: this.contentId, ownerType: this.data?.courseClient?.ownerType })
  },

  /** Whether the user owns the course, or the series from which it was opened. */
  isApply() {
    return (
      ownsCourseById(this.contentId, this.data?.courseClient?.isApply) ||
      ownsCourseById(this.seriesContentId, this.series.get().getIn(['courseClient', 'isApply']))
    )
  },

  /**
   * Whether the server knows that the user owns the course. Until then, the data has only the free previews of the
   * videos.
   */
  hasFullContent() {
    return isEnrolled(this.data?.courseClient?.isApply)
  },
  /** Whether the user has paid, but the server hasn't confirmed the payment yet. */
  isPaymentPending() {
    const isSeriesConfirmed = isEnrolled(this.series.get().getIn(['courseClient', 'isApply']))
    return this.isApply() && !this.hasFullContent() && !isSeriesConfirmed
  },
})
export type learnModel = InstanceType<typeof learnModel>
