import { analyseModule } from '@/core/errors/analyseModule'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { enterSession } from '@/core/session/enterSession'
import { settings } from '@/core/settings'
import { message } from '@/core/util/message'
import { encrypt } from './phoneLogin/encrypt'

export interface PhoneLogin {
  phone: string
  password: string
  /** When it is empty the service takes the phone for a Chinese one. */
  areaCode: string
}

/** Asks for a login, which answers with the user's id. */
export function logInByPhone({ phone, password, areaCode }: PhoneLogin) {
  const data = encrypt(JSON.stringify({ phone, password, areaCode }), settings.loginKey, settings.loginIv)
  return http.post<number>('/login/phoneLoginWithEncrypt', { data })
}

/** Logs in by phone and password. */
export const loginModel = Models.createClass({
  phoneNum: '',
  password: '',
  /** Empty until the user picks one. */
  areaCode: '',

  fetchPhoneNum(text: string) {
    this.phoneNum = text
    this.change()
  },
  fetchPassword(text: string) {
    this.password = text
    this.change()
  },
  fetchAreaCode(code: string) {
    this.areaCode = code
    this.change()
  },

  /** `next` runs when the user is logged in. */
  async fetchPhoneLogin(next: () => void) {
    const { phoneNum: phone, password, areaCode } = this
    if (!phone) return message('请输入账号')
    if (!password) return message('请输入密码')
    const answer = await logInByPhone({ phone, password, areaCode })
    if (answer.code !== 0) return message(answer.msg)
    if (!(await enterSession(answer.data))) return message('登录失败')
    next()
    analyseModule.trackEventWithMap('login_success', { type: 'phone' })
  },
})
export type loginModel = InstanceType<typeof loginModel>
