import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { type CourseRowItem, courseLink, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface CoursePage {
  data: CourseListItem[]
  count: number
}

/** The courses of the series that the screen's address names, or with `type=client` those of a teacher. */
export const allLessonModel = Models.createClass({
  list: slot<PageHelper<CourseRowItem>>(),

  initialize() {
    const id = this.getQueryArgv('contentId')
    const isTeacher = this.getQueryArgv('type') === 'client'
    const url = isTeacher
      ? withQuery('/course/getClientOtherCourse', { clientId: id })
      : withQuery('/education/getSeriesCourse', { educationCourseId: id })
    const isLearning = !isTeacher && this.getSegment(0) === 'learnSeries'
    const [single, series] = isLearning ? ['learn', 'learnSeries'] : ['lesson', 'lessonSeries']
    this.list = new PageHelper(url, ({ data, count }: CoursePage) => ({
      data: (data ?? []).map((course) => toCourseRow(course, courseLink(course, single, series))),
      count,
    }))
  },

  fetch() {
    return this.list.fetch(() => this.change())
  },
  fetchMore() {
    return this.list.fetchNext(() => this.change())
  },
  get() {
    return this.list.get()
  },
})
export type allLessonModel = InstanceType<typeof allLessonModel>
