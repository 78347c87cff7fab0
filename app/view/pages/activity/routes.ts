import { lazy } from '@/core/page/routerTable'

export const activityRoutes = {
  'activity/(:num)': lazy(() => import('./detail/ActivityController').then((m) => m.ActivityController)),
  'activityComponent/(:num)': lazy(() => import('./entry/EntryController').then((m) => m.EntryController)),
  'activity/candidate/(:num)': lazy(() => import('./candidate/CandidateController').then((m) => m.CandidateController)),
  'activityRank/(:num)': lazy(() => import('./rank/ActivityRankController').then((m) => m.ActivityRankController)),
  allActivity: lazy(() => import('./all/AllActivityController').then((m) => m.AllActivityController)),
  'allActivityWishs/(:num)': lazy(() =>
    import('./cards/AllActivityWishsController').then((m) => m.AllActivityWishsController),
  ),
  'wishActivityDetail/(:num)': lazy(() => import('./cards/CardDetailController').then((m) => m.CardDetailController)),
  'wishActivityEdit/(:num)': lazy(() => import('./editor/CardEditController').then((m) => m.CardEditController)),
  'womenActivityDetail/(:num)': lazy(() => import('./cards/CardDetailController').then((m) => m.CardDetailController)),
  'womenActivityEdit/(:num)': lazy(() => import('./editor/CardEditController').then((m) => m.CardEditController)),
}
