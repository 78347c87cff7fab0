import { lazy, membersOnly } from '@/core/page/routerTable'

export const accountRoutes = {
  login: lazy(() => import('./login/LoginController').then((m) => m.LoginController)),
  pqoLogin: lazy(() => import('./phoneLogin/PhoneLoginController').then((m) => m.PhoneLoginController)),
  register: lazy(() => import('./register/RegisterController').then((m) => m.RegisterController)),
  auth: lazy(() => import('./auth/AuthController').then((m) => m.AuthController)),
  password: lazy(() => import('./password/PasswordController').then((m) => m.PasswordController)),
  logoff: lazy(() => import('./logoff/LogoffController').then((m) => m.LogoffController)),
  'logoff/confirm': membersOnly(
    lazy(() => import('./logoff/LogoffConfirmController').then((m) => m.LogoffConfirmController)),
  ),
  accountSetting: membersOnly(
    lazy(() => import('./setting/AccountSettingController').then((m) => m.AccountSettingController)),
  ),
  accountBinding: membersOnly(
    lazy(() => import('./binding/AccountBindingController').then((m) => m.AccountBindingController)),
  ),
  'account/phone': membersOnly(
    lazy(() => import('./phone/AccountPhoneController').then((m) => m.AccountPhoneController)),
  ),
  'account/phone/change': membersOnly(
    lazy(() => import('./phone/PhoneChangeController').then((m) => m.PhoneChangeController)),
  ),
  'account/community/bind': membersOnly(
    lazy(() => import('./communityBind/CommunityBindController').then((m) => m.CommunityBindController)),
  ),
  'account/community/bindTo': lazy(() =>
    import('./communityBind/ConfirmBindController').then((m) => m.ConfirmBindController),
  ),
  'account/community/auth': membersOnly(
    lazy(() => import('./communityBind/CommunityAuthController').then((m) => m.CommunityAuthController)),
  ),
  pushSetting: membersOnly(lazy(() => import('./push/PushSettingController').then((m) => m.PushSettingController))),
  'privacy/setting': lazy(() => import('./privacy/PrivacySettingPage').then((m) => m.PrivacySettingPage)),
  'privacy/ad': lazy(() => import('./privacy/AdExplanationPage').then((m) => m.AdExplanationPage)),
  appeal: lazy(() => import('./appeal/AppealController').then((m) => m.AppealController)),
  'guide/service': membersOnly(
    lazy(() => import('./guideService/GuideServiceController').then((m) => m.GuideServiceController)),
  ),
}
