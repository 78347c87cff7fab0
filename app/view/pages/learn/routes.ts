import { placeholder } from '@/view/placeholder'

export const learnRoutes = {
  university: placeholder,
  lesson: placeholder,
  lessonSeries: placeholder,
  allLessons: placeholder,
  lessonIntroduce: placeholder,
  lessonCart: placeholder,
  learn: placeholder,
  learnSeries: placeholder,
  'learn/courseware': placeholder,
}
