import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import type { Course } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'
import { removeFloatError } from './materials/amounts'

export const isSeries = (course: Course) => course.get('type') === EducationCourseTypeEnum.SERIES

/** A series may be free only for some users: the server deducts the price of courses that they already own. */
export const isFreeForUser = (course: Course) => !course.get('price')

/**
 * Returns true if one tap is enough to start learning. Free series aren't included: users have to enroll in them first.
 */
export const canStartLearning = (course: Course) => ownsCourse(course) || (!isSeries(course) && isFreeForUser(course))

/**
 * Returns the price before the deduction for courses that the user already owns. If this deduction makes a series free,
 * the server's `preDiscountPrice` is too low by `minusCost`.
 */
export function getPriceBeforeDeductions(course: Course) {
  const price = course.get('preDiscountPrice') ?? course.get('price') ?? 0
  const minusCost = course.get('minusCost') ?? 0
  return isSeries(course) && isFreeForUser(course) ? removeFloatError(price + minusCost) : price
}
