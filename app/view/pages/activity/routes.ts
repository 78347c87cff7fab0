import { lazy } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const activityRoutes = {
  'activity/(:num)': lazy(() => import('./detail/ActivityController').then((m) => m.ActivityController)),
  'activityComponent/(:num)': placeholder,
  'activity/candidate/(:num)': lazy(() => import('./candidate/CandidateController').then((m) => m.CandidateController)),
  'activityRank/(:num)': lazy(() => import('./rank/ActivityRankController').then((m) => m.ActivityRankController)),
  allActivity: lazy(() => import('./all/AllActivityController').then((m) => m.AllActivityController)),
  'allActivityWishs/(:num)': placeholder,
  'wishActivityDetail/(:num)': placeholder,
  'wishActivityEdit/(:num)': placeholder,
  'womenActivityDetail/(:num)': placeholder,
  'womenActivityEdit/(:num)': placeholder,
}
