import { EducationCourseTypeEnum } from '@/view/shared/educationCodes'

/** The page of a live lesson or of a series of them. */
export const liveLink = ({ type, educationCourseId }: { type: number; educationCourseId: number }) =>
  Number(type) === EducationCourseTypeEnum.SERIES
    ? (`/live/series/${educationCourseId}` as const)
    : (`/live/lesson/${educationCourseId}` as const)
