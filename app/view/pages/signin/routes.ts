import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

const signinWheel = lazy(() => import('./wheel/SigninWheelController').then((m) => m.SigninWheelController))

export const signinRoutes = {
  signinWheel: membersOnly(signinWheel),
  signInWheel: signinWheel,
  signinShowMood: membersOnly(placeholder),
  signinAssign: membersOnly(placeholder),
  medalLibrary: placeholder,
  'medal/(:num)': placeholder,
  'master/apply': placeholder,
}
