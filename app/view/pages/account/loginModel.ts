import { analyseModule } from '@/core/errors/analyseModule'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { loadUserAfterLogin } from '@/core/session/loadUserAfterLogin'
import { settings } from '@/core/settings'
import { cleanPhoneNumber } from '@/core/util/cleanPhoneNumber'
import { message } from '@/core/util/message'
import { encrypt } from './phoneLogin/encrypt'

/**
 * Form state of the login by phone and password. Despite their names, `fetchPhoneNum`, `fetchPassword` and
 * `fetchAreaCode` send no request: they store what the user enters.
 */
export const loginModel = Models.createClass({
  phoneNum: '',
  password: '',
  /** Country calling code, e.g. "+86". Empty until the user picks one: the server then assumes a Chinese number. */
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

  async fetchPhoneLogin(next: () => void) {
    const { password, areaCode } = this
    const phone = cleanPhoneNumber(this.phoneNum, areaCode || '+86')
    if (!phone) return message('请输入账号')
    if (!password) return message('请输入密码')
    const data = encrypt(JSON.stringify({ phone, password, areaCode }), settings.loginKey, settings.loginIv)
    const answer = await http.post<number>('/login/phoneLoginWithEncrypt', { data })
    if (answer.code !== 0) return message(answer.msg)
    if (!(await loadUserAfterLogin(answer.data))) return message('登录失败')
    next()
    analyseModule.trackEventWithMap('login_success', { type: 'phone' })
  },
})
export type loginModel = InstanceType<typeof loginModel>
