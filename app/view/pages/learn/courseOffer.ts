import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import type { Course } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'
import { removeFloatError } from './materials/amounts'

export const isSeries = (course: Course) => course.get('type') === EducationCourseTypeEnum.SERIES

/** Returns true if there's nothing to pay: the course is free, or covered by the courses that the user already owns. */
export const isFreeForUser = (course: Course) => !course.get('price')

/**
 * Returns true if one tap is enough to start learning. Free series aren't included: users have to enroll in them first.
 */
export const canStartLearning = (course: Course) => ownsCourse(course) || (!isSeries(course) && isFreeForUser(course))

/** Returns the price before the discount for courses of the series that the user already owns. */
export function getPriceBeforeDeductions(course: Course) {
  const price = course.get('preDiscountPrice') ?? course.get('price') ?? 0
  return isSeries(course) && isFreeForUser(course) ? removeFloatError(price + (course.get('minusCost') ?? 0)) : price
}
