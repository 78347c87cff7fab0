import { placeholder } from '@/view/placeholder'

export const accountRoutes = {
  login: placeholder,
  pqoLogin: placeholder,
  register: placeholder,
  auth: placeholder,
  password: placeholder,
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
