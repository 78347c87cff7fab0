import { courseLink } from '@/components/content/courseLink'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface CoursePage {
  data: CourseListItem[]
  count: number
}

/** Who learns goes on to the videos at once. */
const learnLink = ({ type, educationCourseId }: CourseListItem) =>
  `/${type === EducationCourseTypeEnum.COURSE ? 'learn' : 'learnSeries'}?contentId=${educationCourseId}`

/** The courses of the series that the screen's address names, or with `type=client` those of a teacher. */
export const allLessonModel = listModel((screen) => {
  const id = screen.getQueryArgv('contentId')
  const isTeacher = screen.getQueryArgv('type') === 'client'
  const url = isTeacher
    ? withQuery('/course/getClientOtherCourse', { clientId: id })
    : withQuery('/education/getSeriesCourse', { educationCourseId: id })
  const isLearning = !isTeacher && screen.getSegment(0) === 'learnSeries'
  return new PageHelper(screen, url, ({ data, count }: CoursePage) => ({
    data: (data ?? []).map((course) =>
      toCourseRow(course, isLearning ? learnLink(course) : courseLink(course, 'lessonSeries')),
    ),
    count,
  }))
})
export type allLessonModel = InstanceType<typeof allLessonModel>
