import { EducationCourseTypeEnum, EducationOwnerTypeEnum } from './educationCodes'

/** The fields of a course that determine its link. Some lists contain only the id. */
export interface CourseLinkFields {
  educationCourseId: number | string
  ownerType?: number | null
  type?: number | null
}

/**
 * Returns the link to a video course, a live lesson, a series of these, or a video in the guide for beginners. A course
 * without an `ownerType` is a video course. If the `ownerType` is unknown, returns an empty string.
 *
 * The link to a series of video courses begins with `seriesRoute`: "/lesson?…" or "/lessonSeries?…". Both open the same
 * page.
 */
export function getCourseLink(course: CourseLinkFields, seriesRoute: 'lesson' | 'lessonSeries' = 'lesson') {
  const id = course.educationCourseId
  const isSeries = course.type === EducationCourseTypeEnum.SERIES
  switch (course.ownerType || EducationOwnerTypeEnum.MINI_PROGRAM) {
    case EducationOwnerTypeEnum.APP:
      return `/live/${isSeries ? 'series' : 'lesson'}/${id}`
    case EducationOwnerTypeEnum.MINI_PROGRAM:
      return `/${isSeries ? seriesRoute : 'lesson'}?contentId=${id}`
    case EducationOwnerTypeEnum.APP_NEWBIE_GUIDE:
      return `/newbie/video?contentId=${id}`
    default:
      return ''
  }
}

/** Returns the link to a live lesson or a series of live lessons, for records without an `ownerType`. */
export const getLiveLessonLink = (course: CourseLinkFields) =>
  getCourseLink({ ...course, ownerType: EducationOwnerTypeEnum.APP })
