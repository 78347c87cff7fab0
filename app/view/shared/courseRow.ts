import { courseLink } from '@/components/content/courseLink'
import type { Immutable } from '@/core/util/immutable'
import type { CourseListItem } from './educationTypes'

/** Completes a course of a list for the cards. */
export const toCourseRow = (course: CourseListItem, link = courseLink(course)) => ({
  ...course,
  key: course.educationCourseId,
  link,
  clientName: course.teacherName || course.clientName,
  clientImage: course.teacherImage || course.clientImage,
})

export type CourseRowItem = ReturnType<typeof toCourseRow>
export type CourseListRow = Immutable<CourseRowItem>
