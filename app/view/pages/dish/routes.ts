import { lazy, membersOnly } from '@/core/page/routerTable'

/** The community feed. Exported because it's also one of the app's tabs. */
export const communityPage = lazy(() => import('./show/ShowController').then((m) => m.ShowController))

const recommendedPostsPage = lazy(() => import('./master/ShowMasterController').then((m) => m.ShowMasterController))

export const dishRoutes = {
  'show/recipe': communityPage,
  'show/master': recommendedPostsPage,
  'show/recommend': recommendedPostsPage,
  'show/faction': lazy(() => import('./faction/ShowFactionController').then((m) => m.ShowFactionController)),
  discoverCircle: lazy(() => import('./discover/DiscoverCircleController').then((m) => m.DiscoverCircleController)),
  'bakingCircle/(:num)': lazy(() => import('./circle/BakingCircleController').then((m) => m.BakingCircleController)),
  'dish/(:num)': lazy(() => import('./detail/DishController').then((m) => m.DishController)),
  'dish/edit': membersOnly(lazy(() => import('./edit/DishPostController').then((m) => m.DishPostController))),
  'allDish/(:num)': lazy(() => import('./allDish/AllDishController').then((m) => m.AllDishController)),
  'tribe/(:num)': lazy(() => import('./tribe/TribeController').then((m) => m.TribeController)),
}
