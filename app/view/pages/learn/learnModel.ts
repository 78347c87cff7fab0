import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { type Immutable, rec } from '@/core/util/immutable'
import { openCourse } from '@/view/shared/lessonModel'
import { isApplied, owns, reconcileCourse } from '@/view/shared/ownership'
import type { LearnData } from './learnTypes'

const openLearning = lasting(
  (owner, educationCourseId) =>
    new LoadedRecord<LearnData>(owner, async (get) => {
      const data = await get<LearnData | null>('/v2/education/getStartClass', { educationCourseId })
      if (data) await reconcileCourse(educationCourseId, data)
      return data
    }),
)

const plainRecords = new WeakMap<object, LearnData>()
/** The parts of the player read plain members, which stay the same ones until the next answer. */
function toPlain(record: Immutable<LearnData>) {
  const plain = plainRecords.get(record) ?? (record.toJS() as LearnData)
  plainRecords.set(record, plain)
  return plain
}

/** What there is to learn in the course that the screen's address names, and whether its user may. */
export const learnModel = Models.createClass({
  contentId: '',
  /** The series that the course was opened from; "" when there is none. */
  seriesContentId: '',
  course: slot<ReturnType<typeof openLearning>>(),
  series: slot<ReturnType<typeof openCourse>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.seriesContentId = this.getQueryArgv('seriesContentId') ?? ''
    this.course = openLearning(this, this.contentId)
    this.series = openCourse(this, this.seriesContentId)
  },

  fetch() {
    return Promise.all([this.course.fetch(), this.seriesContentId && this.series.fetch()])
  },
  /** The page can do without the series, but not for who has yet to buy it: they must know what it costs. */
  get hasFailed(): boolean {
    const isSeriesMissing = this.series.hasFailed && this.series.get().isEmpty()
    return this.course.hasFailed || (isSeriesMissing && !this.isApply())
  },

  /** Nothing before the first answer. */
  get data(): LearnData | undefined {
    const record = this.course.get()
    return record.isEmpty() ? undefined : toPlain(record)
  },
  /** What there is to buy: the series, when there is one. */
  get offer(): Pick<LearnData, 'price' | 'originPrice'> | undefined {
    const series = this.series.get()
    return series.isEmpty() ? this.data : { price: series.get('price'), originPrice: series.get('originPrice') }
  },
  /** What tells where the course belongs. A series is told apart by its page. */
  getAddress() {
    return rec({ educationCourseId: this.contentId, ownerType: this.data?.courseClient?.ownerType })
  },

  /** Whether the user owns the course, or the series that it was opened from. */
  isApply() {
    return (
      owns(this.contentId, this.data?.courseClient?.isApply) ||
      owns(this.seriesContentId, this.series.get().getIn(['courseClient', 'isApply']))
    )
  },

  /** Whether the course has come with all that buyers get. Until then they look at its trial. */
  isConfirmed() {
    return isApplied(this.data?.courseClient?.isApply)
  },
  /** The user has paid, but the service doesn't know it yet. */
  isEarly() {
    const isSeriesConfirmed = isApplied(this.series.get().getIn(['courseClient', 'isApply']))
    return this.isApply() && !this.isConfirmed() && !isSeriesConfirmed
  },
})
export type learnModel = InstanceType<typeof learnModel>
