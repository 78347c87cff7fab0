import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const liveRoutes = {
  'live/center/(:num)': placeholder,
  'live/create/lesson': placeholder,
  'live/create/lesson/mode': placeholder,
  'live/create/lesson/permission': placeholder,
  'live/lesson/(:num)': placeholder,
  'live/lesson/(:num)/edit': placeholder,
  'live/create/series': placeholder,
  'live/series/(:num)': placeholder,
  'live/client': placeholder,
  'live/client/message': placeholder,
  'live/client/history': placeholder,
  'live/client/course': membersOnly(placeholder),
  'live/client/course/search': placeholder,
  'live/invitation/(:num)': placeholder,
  'live/test/invitation': membersOnly(placeholder),
}
