import { getCourseLink } from '@/components/content/getCourseLink'
import type { Immutable } from '@/core/util/immutable'
import type { CourseListItem } from './educationTypes'

export const toCourseRow = (course: CourseListItem, link = getCourseLink(course)) => ({
  ...course,
  key: course.educationCourseId,
  link,
  clientName: course.teacherName || course.clientName,
  clientImage: course.teacherImage || course.clientImage,
})

export type CourseRowData = ReturnType<typeof toCourseRow>
export type ImmutableCourseRow = Immutable<CourseRowData>
