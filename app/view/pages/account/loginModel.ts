import { message } from '@/core/dialog/message'
import { analyseModule } from '@/core/errors/analyseModule'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { enterSession } from '@/core/session/enterSession'
import { settings } from '@/core/settings'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'
import type { AreaCodeGroup, AreaCodeSection } from './accountTypes'
import { encrypt } from './phoneLogin/encrypt'

const AREA_DATA_KEY = 'pqo_area_data_key'

/** One list for all pages. It hardly ever changes, so the phone keeps it for the next run. */
let areaData: AreaCodeSection[] = []

const toSection = ({ firstLetter, areaPhoneCode }: AreaCodeGroup): AreaCodeSection => ({
  key: firstLetter,
  firstLetter,
  data: areaPhoneCode.map((area) => ({ key: String(area.areaCode), ...area })),
})

/** Logs in by phone and password, and knows the telephone area codes. */
export const loginModel = Models.createClass({
  phoneNum: '',
  password: '',
  /** Empty until the user picks one: the service then takes the phone for a Chinese one. */
  areaCode: '',
  hasAreaFailed: false,

  async initialize() {
    if (areaData.length) return
    const stored = await storage.getItem(AREA_DATA_KEY).catch(() => null)
    areaData = readJson<AreaCodeSection[]>(stored) ?? areaData
    this.change()
  },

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

  getAreaData: () => areaData,

  async fetchAreaData() {
    if (areaData.length) return
    this.hasAreaFailed = false
    this.change()
    const { code, msg, data } = await http.get<AreaCodeGroup[] | null>('/account/getAreaCode')
    if (code !== 0) message(msg)
    areaData = (data ?? []).map(toSection)
    this.hasAreaFailed = !areaData.length
    this.change()
    if (areaData.length) storage.setItem(AREA_DATA_KEY, JSON.stringify(areaData))
  },
})
export type loginModel = InstanceType<typeof loginModel>
