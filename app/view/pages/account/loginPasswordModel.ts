import { Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { page } from '@/core/page/page'
import { loadUserAfterLogin } from '@/core/session/loadUserAfterLogin'
import { loginState } from '@/core/session/loginState'
import { logout } from '@/core/session/logout'
import { message } from '@/core/util/message'
import { closeLoginFlow, getPhoneLoginUrl } from './loginFlow'

export const MIN_PASSWORD_LENGTH = 6

/**
 * Creates an account or resets its password. The security code proves that the phone number is the user's. Despite its
 * name, `fetchPassword` sends no request: it stores what the user enters.
 */
export const loginPasswordModel = Models.createClass({
  password: '',

  fetchPassword(text: string) {
    this.password = text
    this.change()
  },

  /** Creates the account and logs the user in. */
  async register(securityCode: string) {
    const clientId = await fetchData.post<number>('/login/register', this.toRequestParams(securityCode))
    if (!clientId) return
    message('注册成功')
    await loadUserAfterLogin(clientId)
    await closeLoginFlow('registered')
  },

  async reset(securityCode: string) {
    if (!(await sendToServer('/login/reset', this.toRequestParams(securityCode)))) return
    message('重置密码成功,请重新登录')
    const phoneLoginUrl = getPhoneLoginUrl()
    // Guests have nothing to log out of, also after an expired session. They return to the open screens after the login.
    const isGuest = !loginState.getClientId()
    if (isGuest || (await logout())) await page.navigate(phoneLoginUrl)
  },

  /** The server expects the security code URL-encoded twice: here, and again when `http` encodes all parameters. */
  toRequestParams(securityCode: string) {
    return { password: this.password, securityCode: encodeURIComponent(securityCode) }
  },
})
export type loginPasswordModel = InstanceType<typeof loginPasswordModel>
