import { lazy, membersOnly } from '@/core/page/routerTable'

export const roomRoutes = {
  'live/room/(:num)': lazy(() => import('./LiveRoomController').then((m) => m.LiveRoomController)),
  'live/room/(:num)/edit': membersOnly(
    lazy(() => import('./settings/LiveRoomEditController').then((m) => m.LiveRoomEditController)),
  ),
}
