import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

const lesson = membersOnly(lazy(() => import('./detail/LessonController').then((m) => m.LessonController)))

export const learnRoutes = {
  university: placeholder,
  lesson,
  lessonSeries: lesson,
  allLessons: placeholder,
  lessonIntroduce: placeholder,
  lessonCart: lazy(() => import('./purchase/LessonCartController').then((m) => m.LessonCartController)),
  learn: membersOnly(placeholder),
  learnSeries: membersOnly(placeholder),
  'learn/courseware': placeholder,
}
