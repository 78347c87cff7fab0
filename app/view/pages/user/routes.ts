import { lazy, membersOnly } from '@/core/page/routerTable'

const draftsPage = membersOnly(lazy(() => import('./draft/DraftController').then((m) => m.DraftController)))
const remindListPage = membersOnly(
  lazy(() => import('./remindList/RemindListController').then((m) => m.RemindListController)),
)

/** The profile page of a user. It's exported because the app's profile tab shows it, too. */
export const profilePage = lazy(() => import('./client/ClientHomeController').then((m) => m.ClientHomeController))

export const userRoutes = {
  'client/(:num)': membersOnly(profilePage),
  'collect/(:num)': membersOnly(lazy(() => import('./collect/CollectController').then((m) => m.CollectController))),
  'draft/(:num)': draftsPage,
  draft: draftsPage,
  level: membersOnly(lazy(() => import('./level/LevelController').then((m) => m.LevelController))),
  'remind/question': remindListPage,
  'remind/follow/(:num)': lazy(() => import('./follow/RemindFollowController').then((m) => m.RemindFollowController)),
  'remind/letter': membersOnly(lazy(() => import('./letter/LetterController').then((m) => m.LetterController))),
  'remind/all': membersOnly(lazy(() => import('./remind/RemindAllController').then((m) => m.RemindAllController))),
  'remind/other': remindListPage,
  'remind/reward': remindListPage,
  'remind/comment': remindListPage,
  'remind/lesson': membersOnly(
    lazy(() => import('./courseRemind/CourseRemindController').then((m) => m.CourseRemindController)),
  ),
  account: membersOnly(lazy(() => import('./settings/AccountController').then((m) => m.AccountController))),
  'account/profile': membersOnly(
    lazy(() => import('./profile/AccountProfileController').then((m) => m.AccountProfileController)),
  ),
  'account/feedback': membersOnly(
    lazy(() => import('./feedback/AccountFeedbackController').then((m) => m.AccountFeedbackController)),
  ),
  'notice/(:num)': lazy(() => import('./notice/NoticeController').then((m) => m.NoticeController)),
  'dishshow/(:num)': lazy(() => import('./dishShow/DishShowController').then((m) => m.DishShowController)),
  'friend/invitation': membersOnly(
    lazy(() => import('./invitation/FriendInvitationController').then((m) => m.FriendInvitationController)),
  ),
  history: membersOnly(lazy(() => import('./history/HistoryController').then((m) => m.HistoryController))),
}
