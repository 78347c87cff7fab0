import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { enterSession } from '@/core/session/enterSession'
import { logout } from '@/core/session/logout'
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
    const { code, msg, data } = await this.send('/login/register', securityCode)
    if (code !== 0) return message(msg)
    message('注册成功')
    await enterSession(data)
    await leaveLogin('registered')
  },

  async reset(securityCode: string) {
    const { code, msg } = await this.send('/login/reset', securityCode)
    if (code !== 0) return message(msg)
    message('重置密码成功,请重新登录')
    if (await logout()) await leaveLogin('password reset')
  },

  /** These two requests carry the code percent-encoded once more than others do. */
  send(path: string, securityCode: string) {
    return http.post<number>(path, { password: this.password, securityCode: encodeURIComponent(securityCode) })
  },
})
export type loginPasswordModel = InstanceType<typeof loginPasswordModel>
