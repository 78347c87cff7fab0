import { accountRoutes } from '@/view/pages/account/routes'
import { activityRoutes } from '@/view/pages/activity/routes'
import { courseCommunityRoutes } from '@/view/pages/courseCommunity/routes'
import { dishRoutes } from '@/view/pages/dish/routes'
import { IndexController } from '@/view/pages/home/IndexController'
import { homeRoutes } from '@/view/pages/home/routes'
import { learnRoutes } from '@/view/pages/learn/routes'
import { liveRoutes } from '@/view/pages/live/routes'
import { mallRoutes } from '@/view/pages/mall/routes'
import { questionRoutes } from '@/view/pages/question/routes'
import { recipeRoutes } from '@/view/pages/recipe/routes'
import { roomRoutes } from '@/view/pages/room/routes'
import { searchRoutes } from '@/view/pages/search/routes'
import { signinRoutes } from '@/view/pages/signin/routes'
import { userRoutes } from '@/view/pages/user/routes'
import { placeholder } from '@/view/placeholder'
import { eager, lazy, type PageEntry, type RouterTable, type TabRoute } from './page'

const tabs = [
  { path: 'index', controller: eager(IndexController) },
  { path: 'live', controller: placeholder },
  { path: 'show', controller: placeholder },
  { path: 'self/(:num)', controller: placeholder },
] as const satisfies readonly TabRoute[]

/** Shows every control with sample data. A release build does not contain it. */
const devRoutes = (__DEV__ ? { dev: lazy(() => import('@/view/dev/KitPage').then((m) => m.KitPage)) } : {}) as {
  dev: PageEntry
}

/** Every screen of the app: a pattern and its page. No address fits two patterns, so their order is free. */
export const routers = {
  index: tabs,
  ...homeRoutes,
  ...recipeRoutes,
  ...accountRoutes,
  ...dishRoutes,
  ...questionRoutes,
  ...searchRoutes,
  ...userRoutes,
  ...learnRoutes,
  ...courseCommunityRoutes,
  ...liveRoutes,
  ...roomRoutes,
  ...signinRoutes,
  ...activityRoutes,
  ...mallRoutes,
  'link/(:any)': lazy(() => import('@/view/pages/link/LinkController').then((m) => m.LinkController)),
  'comment/(:num)': lazy(() =>
    import('@/view/pages/comment/CommentPageController').then((m) => m.CommentPageController),
  ),
  ...devRoutes,
} satisfies RouterTable

export type RouteName = keyof typeof routers | (typeof tabs)[number]['path']
