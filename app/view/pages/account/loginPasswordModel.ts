import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { enterSession } from '@/core/session/enterSession'
import { logout } from '@/core/session/logout'
import { message } from '@/core/util/message'
import { leaveLogin } from './loginFlow'

export const SHORTEST_PASSWORD = 6

/** Opens an account, or gives it a new password, for a user whose phone is proven by the security code. */
export const loginPasswordModel = Models.createClass({
  password: '',

  fetchPassword(text: string) {
    this.password = text
    this.change()
  },

  async register(securityCode: string) {
    const clientId = await ask.post<number>('/login/register', this.toProof(securityCode))
    if (clientId === undefined) return
    message('注册成功')
    await enterSession(clientId)
    await leaveLogin('registered')
  },

  async reset(securityCode: string) {
    if (!(await tell('/login/reset', this.toProof(securityCode)))) return
    message('重置密码成功,请重新登录')
    if (await logout()) await leaveLogin('password reset')
  },

  /** These two requests carry the code percent-encoded once more than others do. */
  toProof(securityCode: string) {
    return { password: this.password, securityCode: encodeURIComponent(securityCode) }
  },
})
export type loginPasswordModel = InstanceType<typeof loginPasswordModel>
