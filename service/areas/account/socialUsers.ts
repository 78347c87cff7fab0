import { simulatedUsers } from '@/platform/simulatedUsers'
import { RequestError } from '../../apiCall'
import type { SocialLogin } from '../../records'
import type { State } from '../../state'

/** Values of the field `type` of a `SocialLogin`. */
export const QQ_TYPE = 1
export const WECHAT_TYPE = 2
export type SocialApp = typeof QQ_TYPE | typeof WECHAT_TYPE

/**
 * `code` is what the app has received from WeChat or QQ when the user logged in there. The app simulates both: see
 * `simulatedUsers`.
 */
export function getSocialLogin(type: SocialApp, code: string): SocialLogin {
  const user = simulatedUsers[type === QQ_TYPE ? 'qq' : 'wechat'].find((one) => one.code === code)
  if (!user) throw new RequestError('授权已过期，请重新登录')
  return { type, name: user.name, openId: user.code }
}

export const findMemberBySocialLogin = ({ members }: State, { openId }: SocialLogin) =>
  [...members.values()].find(({ socialLogins }) => socialLogins.some((socialLogin) => socialLogin.openId === openId))
