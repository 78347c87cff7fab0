import { lazy, membersOnly } from '@/core/page/routerTable'

const signinWheel = membersOnly(
  lazy(() => import('./wheel/SigninWheelController').then((m) => m.SigninWheelController)),
)

export const signinRoutes = {
  signinWheel,
  signInWheel: signinWheel,
  signinAssign: membersOnly(lazy(() => import('./task/SigninAssignController').then((m) => m.SigninAssignController))),
  signinShowMood: membersOnly(lazy(() => import('./mood/MoodShowController').then((m) => m.MoodShowController))),
  medalLibrary: membersOnly(lazy(() => import('./medal/MedalLibraryController').then((m) => m.MedalLibraryController))),
  'medal/(:num)': lazy(() => import('./medal/MedalController').then((m) => m.MedalController)),
  'master/apply': membersOnly(
    lazy(() => import('./master/MasterApplyController').then((m) => m.MasterApplyController)),
  ),
}
