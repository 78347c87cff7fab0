import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const userRoutes = {
  'client/(:num)': membersOnly(placeholder),
  'collect/(:num)': placeholder,
  'draft/(:num)': membersOnly(placeholder),
  draft: membersOnly(placeholder),
  level: placeholder,
  'remind/question': membersOnly(placeholder),
  'remind/follow/(:num)': placeholder,
  'remind/letter': placeholder,
  'remind/all': membersOnly(placeholder),
  'remind/other': placeholder,
  'remind/reward': placeholder,
  'remind/comment': placeholder,
  'remind/lesson': placeholder,
  account: placeholder,
  'account/profile': placeholder,
  'account/feedback': membersOnly(placeholder),
  'notice/(:num)': lazy(() => import('./notice/NoticeController').then((m) => m.NoticeController)),
  'dishshow/(:num)': placeholder,
  'friend/invitation': placeholder,
  history: lazy(() => import('./history/HistoryController').then((m) => m.HistoryController)),
}
