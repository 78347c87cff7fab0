import { eager, lazy, type PageEntry, type RouterTable, type TabRoute } from '@/core/page/routerTable'
import { accountRoutes } from './pages/account/routes'
import { activityRoutes } from './pages/activity/routes'
import { courseCommunityRoutes } from './pages/courseCommunity/routes'
import { dishRoutes, show } from './pages/dish/routes'
import { IndexController } from './pages/home/IndexController'
import { homeRoutes } from './pages/home/routes'
import { learnRoutes, school } from './pages/learn/routes'
import { liveRoutes } from './pages/live/routes'
import { mallRoutes } from './pages/mall/routes'
import { questionRoutes } from './pages/question/routes'
import { recipeRoutes } from './pages/recipe/routes'
import { roomRoutes } from './pages/room/routes'
import { searchRoutes } from './pages/search/routes'
import { signinRoutes } from './pages/signin/routes'
import { clientHome, userRoutes } from './pages/user/routes'

const tabs = [
  { path: 'index', controller: eager(IndexController) },
  { path: 'live', controller: school },
  { path: 'show', controller: show },
  { path: 'self/(:num)', controller: clientHome },
] as const satisfies readonly TabRoute[]

/** Shows most controls with sample data. A release build does not contain it. */
const devRoutes = (__DEV__ ? { dev: lazy(() => import('./dev/KitPage').then((m) => m.KitPage)) } : {}) as {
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
  'link/(:any)': lazy(() => import('./pages/link/LinkController').then((m) => m.LinkController)),
  'comment/(:num)': lazy(() => import('./pages/comment/CommentPageController').then((m) => m.CommentPageController)),
  ...devRoutes,
} satisfies RouterTable

/** Lets `page.go` check the addresses that it is given. */
type Patterns = Record<keyof typeof routers | (typeof tabs)[number]['path'], unknown>
declare module '@/core/router/address' {
  interface Routes extends Patterns {}
}
