import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { courseLink, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface CoursePage {
  data: CourseListItem[]
  count: number
}

/** The courses of the series that the screen's address names, or with `type=client` those of a teacher. */
export const allLessonModel = listModel((screen) => {
  const id = screen.getQueryArgv('contentId')
  const isTeacher = screen.getQueryArgv('type') === 'client'
  const url = isTeacher
    ? withQuery('/course/getClientOtherCourse', { clientId: id })
    : withQuery('/education/getSeriesCourse', { educationCourseId: id })
  const isLearning = !isTeacher && screen.getSegment(0) === 'learnSeries'
  const [single, series] = isLearning ? ['learn', 'learnSeries'] : ['lesson', 'lessonSeries']
  return new PageHelper(screen, url, ({ data, count }: CoursePage) => ({
    data: (data ?? []).map((course) => toCourseRow(course, courseLink(course, single, series))),
    count,
  }))
})
export type allLessonModel = InstanceType<typeof allLessonModel>
