import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const learnRoutes = {
  university: placeholder,
  lesson: membersOnly(placeholder),
  lessonSeries: membersOnly(placeholder),
  allLessons: placeholder,
  lessonIntroduce: placeholder,
  lessonCart: placeholder,
  learn: membersOnly(lazy(() => import('./player/LearnController').then((m) => m.LearnController))),
  learnSeries: membersOnly(placeholder),
  'learn/courseware': lazy(() => import('./courseware/CoursewareController').then((m) => m.CoursewareController)),
}
