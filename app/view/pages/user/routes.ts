import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

const drafts = membersOnly(lazy(() => import('./draft/DraftController').then((m) => m.DraftController)))

export const userRoutes = {
  'client/(:num)': membersOnly(placeholder),
  'collect/(:num)': placeholder,
  'draft/(:num)': drafts,
  draft: drafts,
  level: lazy(() => import('./level/LevelController').then((m) => m.LevelController)),
  'remind/question': membersOnly(placeholder),
  'remind/follow/(:num)': placeholder,
  'remind/letter': placeholder,
  'remind/all': membersOnly(placeholder),
  'remind/other': placeholder,
  'remind/reward': placeholder,
  'remind/comment': placeholder,
  'remind/lesson': placeholder,
  account: lazy(() => import('./settings/AccountController').then((m) => m.AccountController)),
  'account/profile': lazy(() => import('./profile/AccountProfileController').then((m) => m.AccountProfileController)),
  'account/feedback': membersOnly(
    lazy(() => import('./feedback/AccountFeedbackController').then((m) => m.AccountFeedbackController)),
  ),
  'notice/(:num)': lazy(() => import('./notice/NoticeController').then((m) => m.NoticeController)),
  'dishshow/(:num)': placeholder,
  'friend/invitation': lazy(() =>
    import('./invitation/FriendInvitationController').then((m) => m.FriendInvitationController),
  ),
  history: lazy(() => import('./history/HistoryController').then((m) => m.HistoryController)),
}
