import { lazy, membersOnly, singleInstance } from '@/core/page/routerTable'

export const liveRoutes = {
  'live/center/(:num)': lazy(() => import('./center/LiveClassroomController').then((m) => m.LiveClassroomController)),
  'live/create/lesson': membersOnly(
    lazy(() => import('./create/CreateLessonInfoController').then((m) => m.CreateLessonInfoController)),
  ),
  'live/create/lesson/mode': membersOnly(
    lazy(() => import('./create/CreateLessonModeController').then((m) => m.CreateLessonModeController)),
  ),
  'live/create/lesson/permission': membersOnly(
    lazy(() => import('./create/CreateLessonPermissionController').then((m) => m.CreateLessonPermissionController)),
  ),
  'live/lesson/(:num)': lazy(() => import('./lesson/LiveLessonController').then((m) => m.LiveLessonController)),
  'live/lesson/(:num)/edit': singleInstance(
    membersOnly(lazy(() => import('./edit/LessonEditController').then((m) => m.LessonEditController))),
  ),
  'live/create/series': membersOnly(
    lazy(() => import('./seriesForm/SeriesFormController').then((m) => m.SeriesFormController)),
  ),
  'live/series/(:num)': lazy(() => import('./series/LiveSeriesController').then((m) => m.LiveSeriesController)),
  'live/client': membersOnly(lazy(() => import('./client/LiveClientController').then((m) => m.LiveClientController))),
  'live/client/message': membersOnly(
    lazy(() => import('./notices/LiveMessageController').then((m) => m.LiveMessageController)),
  ),
  'live/client/history': membersOnly(
    lazy(() => import('./notices/LiveHistoryController').then((m) => m.LiveHistoryController)),
  ),
  'live/client/course': membersOnly(
    lazy(() => import('./courses/ClientCourseController').then((m) => m.ClientCourseController)),
  ),
  'live/client/course/search': lazy(() =>
    import('./courses/ClientCourseSearchController').then((m) => m.ClientCourseSearchController),
  ),
  'live/invitation/(:num)': lazy(() =>
    import('./invitation/InvitationCardController').then((m) => m.InvitationCardController),
  ),
  'live/test/invitation': membersOnly(
    lazy(() => import('./beta/BetaTesterController').then((m) => m.BetaTesterController)),
  ),
}
