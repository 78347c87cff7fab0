import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

/** The community is one of the tabs, too. */
export const show = lazy(() => import('./show/ShowController').then((m) => m.ShowController))

export const dishRoutes = {
  'show/recipe': show,
  'show/master': placeholder,
  'show/recommend': placeholder,
  'show/faction': placeholder,
  discoverCircle: placeholder,
  'bakingCircle/(:num)': lazy(() => import('./circle/BakingCircleController').then((m) => m.BakingCircleController)),
  'dish/(:num)': lazy(() => import('./detail/DishController').then((m) => m.DishController)),
  'dish/edit': membersOnly(lazy(() => import('./edit/DishPostController').then((m) => m.DishPostController))),
  'allDish/(:num)': lazy(() => import('./allDish/AllDishController').then((m) => m.AllDishController)),
  'tribe/(:num)': lazy(() => import('./tribe/TribeController').then((m) => m.TribeController)),
}
