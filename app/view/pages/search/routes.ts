import { lazy, membersOnly } from '@/core/page/routerTable'

const searchPage = lazy(() => import('./entry/SearchController').then((m) => m.SearchController))
const resultsPage = lazy(() => import('./detail/SearchDetailController').then((m) => m.SearchDetailController))
const favoritesSearchPage = membersOnly(
  lazy(() => import('./collect/SearchCollectController').then((m) => m.SearchCollectController)),
)

export const searchRoutes = {
  search: searchPage,
  'search/(:any)': searchPage,
  'search/detail/(:any)': resultsPage,
  'search/recipe/(:any)': resultsPage,
  searchItems: lazy(() => import('./items/SearchItemsController').then((m) => m.SearchItemsController)),
  'search/answer/(:any)': lazy(() => import('./answer/SearchAnswerController').then((m) => m.SearchAnswerController)),
  'search/user/(:any)': lazy(() => import('./user/SearchUserController').then((m) => m.SearchUserController)),
  searchCollect: favoritesSearchPage,
  'searchCollect/(:any)': favoritesSearchPage,
  'search/client/(:num)': lazy(() => import('./client/SearchClientController').then((m) => m.SearchClientController)),
}
