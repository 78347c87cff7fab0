import { EducationCourseTypeEnum, EducationOwnerTypeEnum } from './educationCodes'

/** What tells where a course leads. Lists of nothing but video courses leave out all but the id. */
export interface CourseAddress {
  educationCourseId: number | string
  ownerType?: number | null
  type?: number | null
}

/**
 * The page of a course, a live lesson or a series of either; nothing for a kind that has none. Some lists open a series
 * of video courses as `lessonSeries`, which is the same page.
 */
export function courseLink(course: CourseAddress, seriesRoute: 'lesson' | 'lessonSeries' = 'lesson') {
  const id = course.educationCourseId
  const isSeries = Number(course.type) === EducationCourseTypeEnum.SERIES
  switch (Number(course.ownerType) || EducationOwnerTypeEnum.MINI_PROGRAM) {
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

/** The same for lists of nothing but live lessons, or of nothing but their series. */
export const liveLink = (course: CourseAddress) => courseLink({ ...course, ownerType: EducationOwnerTypeEnum.APP })
