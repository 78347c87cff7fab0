import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const signinRoutes = {
  signinWheel: membersOnly(placeholder),
  signInWheel: placeholder,
  signinShowMood: membersOnly(placeholder),
  signinAssign: membersOnly(placeholder),
  medalLibrary: placeholder,
  'medal/(:num)': placeholder,
  'master/apply': placeholder,
}
