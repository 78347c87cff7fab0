import { lazy } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const accountRoutes = {
  login: lazy(() => import('./login/LoginController').then((m) => m.LoginController)),
  pqoLogin: lazy(() => import('./phoneLogin/PhoneLoginController').then((m) => m.PhoneLoginController)),
  register: lazy(() => import('./register/RegisterController').then((m) => m.RegisterController)),
  auth: lazy(() => import('./auth/AuthController').then((m) => m.AuthController)),
  password: lazy(() => import('./password/PasswordController').then((m) => m.PasswordController)),
  logoff: placeholder,
  'logoff/confirm': placeholder,
  accountBinding: placeholder,
  accountSetting: placeholder,
  'account/phone': placeholder,
  'account/phone/change': placeholder,
  'account/community/bind': placeholder,
  'account/community/bindTo': placeholder,
  'account/community/auth': placeholder,
  pushSetting: placeholder,
  'privacy/setting': placeholder,
  'privacy/ad': placeholder,
  appeal: placeholder,
  'guide/service': placeholder,
}
