import { placeholder } from '@/view/placeholder'

export const signinRoutes = {
  signinWheel: placeholder,
  signInWheel: placeholder,
  signinShowMood: placeholder,
  signinAssign: placeholder,
  medalLibrary: placeholder,
  'medal/(:num)': placeholder,
  'master/apply': placeholder,
}
