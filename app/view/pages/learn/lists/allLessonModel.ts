import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { getCourseLink } from '@/components/content/getCourseLink'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface CourseListResponse {
  data: CourseListItem[]
  count: number
}

/** Returns the link to the videos of a course or, for a series, to the list of its courses. */
const getLearnLink = ({ type, educationCourseId }: CourseListItem) =>
  `/${type === EducationCourseTypeEnum.COURSE ? 'learn' : 'learnSeries'}?contentId=${educationCourseId}`

/** The courses of a series, or of a teacher if the URL contains `type=client`. */
export const allLessonModel = createListModel((screen) => {
  const id = screen.getQueryArgv('contentId')
  const isTeacher = screen.getQueryArgv('type') === 'client'
  const url = isTeacher
    ? withQuery('/course/getClientOtherCourse', { clientId: id })
    : withQuery('/education/getSeriesCourse', { educationCourseId: id })
  const isLearning = !isTeacher && screen.getSegment(0) === 'learnSeries'
  return new PageHelper(screen, url, ({ data, count }: CourseListResponse) => ({
    data: data.map((course) =>
      toCourseRow(course, isLearning ? getLearnLink(course) : getCourseLink(course, 'lessonSeries')),
    ),
    count,
  }))
})
export type allLessonModel = InstanceType<typeof allLessonModel>
