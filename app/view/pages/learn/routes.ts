import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const learnRoutes = {
  university: placeholder,
  lesson: membersOnly(placeholder),
  lessonSeries: membersOnly(placeholder),
  allLessons: placeholder,
  lessonIntroduce: placeholder,
  lessonCart: placeholder,
  learn: membersOnly(placeholder),
  learnSeries: membersOnly(placeholder),
  'learn/courseware': placeholder,
}
