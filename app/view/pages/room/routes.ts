import { lazy, membersOnly } from '@/core/router/page'

export const roomRoutes = {
  'live/room/(:num)': lazy(() => import('./LiveRoomController').then((m) => m.LiveRoomController)),
  'live/room/(:num)/edit': membersOnly(
    lazy(() => import('./settings/LiveRoomEditController').then((m) => m.LiveRoomEditController)),
  ),
}
