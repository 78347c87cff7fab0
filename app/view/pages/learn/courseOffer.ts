import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { readTime } from '@/core/util/dates'
import { serviceTime } from '@/core/util/serviceTime'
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

const read = (time = '') => readTime(time).getTime()
const isSet = (time?: string) => Boolean(time) && time !== '0001-01-01 00:00:00'

/** Some series are sold for a while only. */
export function isOnSale(course: Course) {
  const [begin, end] = [course.get('beginTime'), course.get('endTime')]
  if (!isSeries(course) || !isSet(begin) || !isSet(end)) return true
  return read(begin) <= serviceTime() && serviceTime() <= read(end)
}
