import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const toRows = ({ data, count }: { data: LiveLessonCard[]; count: number }) => ({
  data: data.map((lesson) => ({ ...lesson, key: lesson.educationCourseId })),
  count,
})

/** The lessons of the series that the screen's address names. */
export const liveSeriesModel = Models.createClass({
  lessons: slot<PageHelper<LiveLessonCard & { key: number }>>(),

  initialize() {
    this.lessons = new PageHelper(this, `/course/getSeriesCourse?educationCourseId=${this.getSegment(2)}`, toRows)
  },

  fetch() {
    return this.lessons.fetch()
  },
  fetchMore() {
    return this.lessons.fetchNext()
  },
})
export type liveSeriesModel = InstanceType<typeof liveSeriesModel>
