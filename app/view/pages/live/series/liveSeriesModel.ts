import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { holdSeries, type LiveLessonCard } from '@/view/shared/liveLesson'

const toRows =
  (seriesId: string) =>
  ({ data, count }: { data: LiveLessonCard[]; count: number }) => {
    holdSeries(seriesId, data)
    return { data: data.map((lesson) => ({ ...lesson, key: lesson.educationCourseId })), count }
  }

/** The lessons of the series that the screen's address names. */
export const liveSeriesModel = Models.createClass({
  lessons: slot<PageHelper<LiveLessonCard & { key: number }>>(),

  initialize() {
    const seriesId = this.getSegment(2) ?? ''
    this.lessons = new PageHelper(this, `/course/getSeriesCourse?educationCourseId=${seriesId}`, toRows(seriesId))
  },

  fetch() {
    return this.lessons.fetch()
  },
  fetchMore() {
    return this.lessons.fetchNext()
  },
})
export type liveSeriesModel = InstanceType<typeof liveSeriesModel>
