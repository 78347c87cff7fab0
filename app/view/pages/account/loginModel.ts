import { analyseModule } from '@/core/errors/analyseModule'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { enterSession } from '@/core/session/enterSession'
import { settings } from '@/core/settings'
import { message } from '@/core/util/message'
import { encrypt } from './phoneLogin/encrypt'

/** Logs in by phone and password. */
export const loginModel = Models.createClass({
  phoneNum: '',
  password: '',
  /** Empty until the user picks one: the service then takes the phone for a Chinese one. */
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
    const data = encrypt(JSON.stringify({ phone, password, areaCode }), settings.loginKey, settings.loginIv)
    const clientId = await ask.post<number>('/login/phoneLoginWithEncrypt', { data })
    if (clientId === undefined) return
    if (!(await enterSession(clientId))) return message('登录失败')
    next()
    analyseModule.trackEventWithMap('login_success', { type: 'phone' })
  },
})
export type loginModel = InstanceType<typeof loginModel>
