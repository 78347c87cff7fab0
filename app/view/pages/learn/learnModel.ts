import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { onUserLeave } from '@/core/session/userState'
import { rec } from '@/core/util/immutable'
import { withoutNulls } from '@/core/util/withoutNulls'
import type { EducationCourse } from '@/view/shared/educationTypes'
import { owns, reconcileCourse } from '@/view/shared/ownership'
import type { LearnData } from './learnTypes'

/** What any screen has loaded last of each course: the next one begins with it. */
let cache = new Map<string, LearnData>()
onUserLeave(() => {
  cache = new Map()
})

/** What there is to learn in the course that the screen's address names, and whether its user may. */
export const learnModel = Models.createClass({
  contentId: '',
  /** The series that the course was opened from; "" when there is none. */
  seriesContentId: '',
  data: slot<LearnData | undefined>(),
  series: slot<EducationCourse | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.seriesContentId = this.getQueryArgv('seriesContentId') ?? ''
    this.data = cache.get(this.contentId)
  },

  /** Who can't load keeps what is there. With `ask.onTap` the user reads that the network fails. */
  async fetch(load: typeof ask.onTap = ask) {
    if (this.hasFailed) {
      this.hasFailed = false
      this.change()
    }
    const courses = cache
    const { contentId, seriesContentId } = this
    const [data, series] = await Promise.all([
      load<LearnData | null>('/v2/education/getStartClass', { educationCourseId: contentId }),
      seriesContentId && load<EducationCourse | null>('/education/getCourse', { educationCourseId: seriesContentId }),
    ])
    if (series) await reconcileCourse(seriesContentId, series)
    if (data) {
      await reconcileCourse(contentId, data)
      this.data = withoutNulls(data)
      courses.set(contentId, this.data)
    }
    this.series = series || this.series
    // Who has yet to buy the series must know what it costs.
    const isSeriesMissing = seriesContentId !== '' && !this.series
    this.hasFailed = !data || (isSeriesMissing && !this.isApply())
    this.change()
  },

  /** What tells where the course belongs. A series is told apart by its page. */
  getAddress() {
    return rec({ educationCourseId: this.contentId, ownerType: this.data?.courseClient?.ownerType })
  },

  /** Whether the user owns the course, or the series that it was opened from. */
  isApply() {
    return (
      owns(this.contentId, this.data?.courseClient?.isApply) ||
      owns(this.seriesContentId, this.series?.courseClient?.isApply)
    )
  },

  /** Whether the course has come with all that buyers get. Until then they look at its trial. */
  isConfirmed() {
    return this.data?.courseClient?.isApply === 1
  },
})
export type learnModel = InstanceType<typeof learnModel>
