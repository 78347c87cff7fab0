import { placeholder } from '@/view/placeholder'

export const homeRoutes = {
  classify: placeholder,
  'classify/video': placeholder,
  'video/(:num)': placeholder,
  'collect/video/(:num)': placeholder,
  'rand/recipe': placeholder,
  rank: placeholder,
}
