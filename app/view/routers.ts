import { eager, lazy, type PageEntry, type RouterTable, type TabRoute } from '@/core/page/routerTable'
import { accountRoutes } from './pages/account/routes'
import { activityRoutes } from './pages/activity/routes'
import { courseCommunityRoutes } from './pages/courseCommunity/routes'
import { communityPage, dishRoutes } from './pages/dish/routes'
import { IndexController } from './pages/home/IndexController'
import { homeRoutes } from './pages/home/routes'
import { learnRoutes, schoolPage } from './pages/learn/routes'
import { liveRoutes } from './pages/live/routes'
import { mallRoutes } from './pages/mall/routes'
import { questionRoutes } from './pages/question/routes'
import { recipeRoutes } from './pages/recipe/routes'
import { roomRoutes } from './pages/room/routes'
import { searchRoutes } from './pages/search/routes'
import { signinRoutes } from './pages/signin/routes'
import { profilePage, userRoutes } from './pages/user/routes'

const tabs = [
  { path: 'index', controller: eager(IndexController) },
  { path: 'live', controller: schoolPage },
  { path: 'show', controller: communityPage },
  { path: 'self/(:num)', controller: profilePage },
] as const satisfies readonly TabRoute[]

/** A page for developers that shows most UI components with sample data. Release builds don't contain it. */
const devRoutes = (__DEV__ ? { dev: lazy(() => import('./dev/KitPage').then((m) => m.KitPage)) } : {}) as {
  dev: PageEntry
}

/** All pages of the app, by URL pattern. No URL matches more than one pattern, so their order doesn't matter. */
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

/** Adds the patterns to the parameter type of `page.go`, so that the compiler rejects unknown URLs. */
type RoutePatterns = Record<keyof typeof routers | (typeof tabs)[number]['path'], unknown>
declare module '@/core/router/address' {
  interface Routes extends RoutePatterns {}
}
