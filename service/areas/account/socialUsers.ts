import { simulatedUsers } from '@/platform/simulatedUsers'
import { Refusal } from '../../call'
import type { SocialBind } from '../../records'
import type { State } from '../../state'

/** The number of each social app in the records. */
export const QQ = 1
export const WECHAT = 2
export type SocialApp = typeof QQ | typeof WECHAT

/** The user whom the simulated WeChat or QQ stands for with this code. */
export function socialUser(type: SocialApp, code: string): SocialBind {
  const user = simulatedUsers[type === QQ ? 'qq' : 'wechat'].find((one) => one.code === code)
  if (!user) throw new Refusal('授权已过期，请重新登录')
  return { type, name: user.name, openId: user.code }
}

/** The member whose account the social login is bound to. */
export const ownerOfSocial = ({ members }: State, { openId }: SocialBind) =>
  [...members.values()].find(({ binds }) => binds.some((bind) => bind.openId === openId))
