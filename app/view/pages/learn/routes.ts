import { lazy, membersOnly } from '@/core/page/routerTable'

const coursePage = lazy(() => import('./detail/LessonController').then((m) => m.LessonController))

/** Start page of the school. Exported because it's also one of the app's tabs. */
export const schoolPage = lazy(() =>
  import('./university/UniversityTabController').then((m) => m.UniversityTabController),
)

export const learnRoutes = {
  university: schoolPage,
  lesson: membersOnly(coursePage),
  lessonSeries: membersOnly(coursePage),
  allLessons: lazy(() => import('./lists/AllLessonsController').then((m) => m.AllLessonsController)),
  lessonIntroduce: lazy(() => import('./lists/LessonIntroduceView').then((m) => m.LessonIntroduceView)),
  lessonCart: lazy(() => import('./purchase/LessonCartController').then((m) => m.LessonCartController)),
  learn: membersOnly(lazy(() => import('./player/LearnController').then((m) => m.LearnController))),
  learnSeries: membersOnly(lazy(() => import('./lists/LearnSeriesController').then((m) => m.LearnSeriesController))),
  'learn/courseware': lazy(() => import('./courseware/CoursewareController').then((m) => m.CoursewareController)),
}
