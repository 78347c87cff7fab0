import { lazy, membersOnly } from '@/core/page/routerTable'

const course = lazy(() => import('./detail/LessonController').then((m) => m.LessonController))

/** The school is one of the tabs, too. */
export const school = lazy(() => import('./university/UniversityTabController').then((m) => m.UniversityTabController))

export const learnRoutes = {
  university: school,
  lesson: membersOnly(course),
  lessonSeries: membersOnly(course),
  allLessons: lazy(() => import('./lists/AllLessonsController').then((m) => m.AllLessonsController)),
  lessonIntroduce: lazy(() => import('./lists/LessonIntroduceView').then((m) => m.LessonIntroduceView)),
  lessonCart: lazy(() => import('./purchase/LessonCartController').then((m) => m.LessonCartController)),
  learn: membersOnly(lazy(() => import('./player/LearnController').then((m) => m.LearnController))),
  learnSeries: membersOnly(lazy(() => import('./lists/LearnSeriesController').then((m) => m.LearnSeriesController))),
  'learn/courseware': lazy(() => import('./courseware/CoursewareController').then((m) => m.CoursewareController)),
}
