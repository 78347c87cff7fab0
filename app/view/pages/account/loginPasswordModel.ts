import { Models } from '@/core/framework/createClass'
import { http, isResponseMissing } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import { sendOnce } from '@/core/sending/sendOnce'
import { loadUserAfterLogin } from '@/core/session/loadUserAfterLogin'
import { logout } from '@/core/session/logout'
import { message } from '@/core/util/message'
import { closeLoginFlow } from './loginFlow'
import { type PhoneLoginParams, requestPhoneLogin } from './loginModel'

export const MIN_PASSWORD_LENGTH = 6

/**
 * Checks whether an account was created, by logging in. Resolves to the user's id, to null if the server rejects the
 * login, or to undefined if there is no response.
 */
async function findCreatedAccountId(login: PhoneLoginParams) {
  const answer = await requestPhoneLogin(login)
  if (isResponseMissing(answer)) return void message(answer.msg)
  return answer.data ?? null
}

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

  /**
   * Creates the account and logs the user in. If the response to an earlier attempt was lost, the account may already
   * exist: `find` checks this by logging in with the password of that attempt. If the user has chosen another password
   * since, `revise` sets it.
   */
  async register(securityCode: string, phone?: Omit<PhoneLoginParams, 'password'>) {
    const { password } = this
    const proof = this.toRequestParams(securityCode)
    const sent = await sendOnce<number, string>(`account ${phone?.phone}`, {
      content: password,
      send: () => http.post('/login/register', proof),
      find: phone && ((_isNew, chosen) => findCreatedAccountId({ ...phone, password: chosen })),
      revise: () => sendToServer('/login/reset', proof),
    })
    if (!sent) return
    message('注册成功')
    await loadUserAfterLogin(sent.data)
    await closeLoginFlow('registered')
  },

  async reset(securityCode: string) {
    if (!(await sendToServer('/login/reset', this.toRequestParams(securityCode)))) return
    message('重置密码成功,请重新登录')
    if (await logout()) await closeLoginFlow('password reset')
  },

  /** The server expects the security code URL-encoded twice: here, and again when `http` encodes all parameters. */
  toRequestParams(securityCode: string) {
    return { password: this.password, securityCode: encodeURIComponent(securityCode) }
  },
})
export type loginPasswordModel = InstanceType<typeof loginPasswordModel>
