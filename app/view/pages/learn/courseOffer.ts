import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import type { Course } from '@/view/shared/lessonModel'
import { isOwned } from '@/view/shared/ownership'
import { roundOff } from './materials/amounts'

export const isSeries = (course: Course) => course.get('type') === EducationCourseTypeEnum.SERIES

/** Nothing is left to pay. */
export const isFree = (course: Course) => !course.get('price')

/** The user can learn at once. A series has to be taken first, even if it costs nothing more. */
export const isLearnable = (course: Course) => isOwned(course) || (!isSeries(course) && isFree(course))

/** What it costs before that is taken off which the user owns already. */
export function fullPrice(course: Course) {
  const price = course.get('preDiscountPrice') ?? course.get('price') ?? 0
  return isSeries(course) && isFree(course) ? roundOff(price + (course.get('minusCost') ?? 0)) : price
}
