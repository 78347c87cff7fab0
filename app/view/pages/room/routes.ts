import { placeholder } from '@/view/placeholder'

export const roomRoutes = {
  'live/room/(:num)': placeholder,
  'live/room/(:num)/edit': placeholder,
}
