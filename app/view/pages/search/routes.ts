import { placeholder } from '@/view/placeholder'

export const searchRoutes = {
  search: placeholder,
  'search/(:any)': placeholder,
  'search/detail/(:any)': placeholder,
  'search/recipe/(:any)': placeholder,
  searchItems: placeholder,
  'search/answer/(:any)': placeholder,
  'search/user/(:any)': placeholder,
  searchCollect: placeholder,
  'searchCollect/(:any)': placeholder,
  'search/client/(:num)': placeholder,
}
