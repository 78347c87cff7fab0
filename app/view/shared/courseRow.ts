import type { Immutable } from '@/core/util/immutable'
import { EducationCourseTypeEnum } from './educationCodes'
import type { CourseListItem } from './educationTypes'

/** Completes a course of a list for the cards. */
export const toCourseRow = (course: CourseListItem, link = `/lesson?contentId=${course.educationCourseId}`) => ({
  ...course,
  key: course.educationCourseId,
  link,
  clientName: course.teacherName || course.clientName,
  clientImage: course.teacherImage || course.clientImage,
})

/** Leads to the course by one of two routes: the second one is for series. */
export const courseLink = ({ type, educationCourseId }: CourseListItem, single: string, series: string) =>
  `/${type === EducationCourseTypeEnum.COURSE ? single : series}?contentId=${educationCourseId}`

export type CourseRowItem = ReturnType<typeof toCourseRow>
export type CourseListRow = Immutable<CourseRowItem>
