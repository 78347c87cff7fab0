import { simulatedUsers } from '../app/platform/simulatedUsers'
import { Refusal } from './call'

/** The number of each social app in the records. */
export const QQ = 1
export const WECHAT = 2

/** The user whom the simulated WeChat or QQ stands for with this code. */
export function socialUser(type: typeof QQ | typeof WECHAT, code: string) {
  const user = simulatedUsers[type === QQ ? 'qq' : 'wechat'].find((one) => one.code === code)
  if (!user) throw new Refusal('授权已过期，请重新登录')
  return { type, name: user.name, openId: user.code }
}
