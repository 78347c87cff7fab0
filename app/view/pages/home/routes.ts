import { lazy } from '@/core/page/routerTable'

export const homeRoutes = {
  classify: lazy(() => import('./classify/Classify').then((m) => m.Classify)),
  'classify/video': lazy(() => import('./video/ClassifyVideoController').then((m) => m.ClassifyVideoController)),
  'video/(:num)': lazy(() => import('./video/VideoController').then((m) => m.VideoController)),
  'collect/video/(:num)': lazy(() => import('./video/CollectVideoController').then((m) => m.CollectVideoController)),
  'rand/recipe': lazy(() => import('./rand/RandRecipeController').then((m) => m.RandRecipeController)),
  rank: lazy(() => import('./rank/RankController').then((m) => m.RankController)),
}
