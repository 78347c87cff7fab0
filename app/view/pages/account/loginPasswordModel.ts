import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import { enterSession } from '@/core/session/enterSession'
import { logout } from '@/core/session/logout'
import { message } from '@/core/util/message'
import { leaveLogin } from './loginFlow'
import { logInByPhone, type PhoneLogin } from './loginModel'

export const SHORTEST_PASSWORD = 6

/** Logs in to the account, if it stands. */
async function findAccount(login: PhoneLogin) {
  const answer = await logInByPhone(login)
  if (isUnanswered(answer)) return void message(answer.msg)
  return answer.data ?? null
}

/** Opens an account, or gives it a new password, for a user whose phone is proven by the security code. */
export const loginPasswordModel = Models.createClass({
  password: '',

  fetchPassword(text: string) {
    this.password = text
    this.change()
  },

  /** An account whose answer was lost stands: who has chosen its password is logged in with that. */
  async register(securityCode: string, phone?: Omit<PhoneLogin, 'password'>) {
    const { password } = this
    const proof = this.toProof(securityCode)
    const sent = await sendOnce<number, string>(`account ${phone?.phone}`, {
      words: password,
      send: () => http.post('/login/register', proof),
      find: phone && ((_isNew, chosen) => findAccount({ ...phone, password: chosen })),
      revise: () => tell('/login/reset', proof),
    })
    if (!sent) return
    message('注册成功')
    await enterSession(sent.data)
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
