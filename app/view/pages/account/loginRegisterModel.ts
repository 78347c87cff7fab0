import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { cleanPhoneNumber } from '@/core/util/cleanPhoneNumber'
import { message } from '@/core/util/message'
import type { Captcha, RegisterFlowType } from './accountTypes'
import { openSmsCodePage, type PhoneNumber, type SmsCodePageParams } from './smsCodePage'

/**
 * First step of the flows that verify a phone number: the user enters the number, and gets an SMS code. Despite their
 * names, `fetchPhoneNum`, `fetchPictureAuthCode` and `fetchAreaCode` send no request: they store what the user enters.
 */
export const loginRegisterModel = Models.createClass({
  phoneNum: '',
  areaNum: '+86',
  /** The characters that the user has typed from the captcha picture. */
  pictureCode: '',
  picture: '',
  pictureCodeId: '',

  fetchPhoneNum(text: string) {
    this.phoneNum = text
    this.change()
  },
  fetchPictureAuthCode(text: string) {
    this.pictureCode = text
    this.change()
  },
  fetchAreaCode(code: string) {
    this.areaNum = code
    this.change()
  },

  async getPictureAndCode() {
    const code = await fetchData.post<Captcha>('/login/getPictureCode')
    if (!code) return
    this.picture = code.picture
    this.pictureCodeId = code.pictureCodeId
    this.change()
  },

  /**
   * Sends an SMS code and opens the page to enter it. Shows an error message if the phone number doesn't suit the flow,
   * e.g. if it already has an account when the user wants to register.
   */
  async fetchAuth() {
    const phone = { phone: cleanPhoneNumber(this.phoneNum, this.areaNum), areaCode: this.areaNum }
    const isRegistered = await fetchData.post<boolean>('/login/isRegister', phone)
    if (isRegistered === undefined) return
    switch (this.getQueryArgv('type')) {
      case 'binding':
      case 'newAccount':
        return this.checkAuthCode('binding', phone)
      case 'reset':
        return isRegistered ? this.checkAuthCode('reset', phone) : message('手机号未注册')
      case 'changeBind':
        return isRegistered ? message('该手机号已注册') : this.checkNotImageAuthCode(phone)
      default:
        return isRegistered ? message('该手机号已注册') : this.checkAuthCode('register', phone)
    }
  },

  /**
   * Checks the captcha, then sends the SMS code. Loads a new captcha after a failure: each one can be used only once.
   */
  async checkAuthCode(type: RegisterFlowType, phone: PhoneNumber) {
    const { pictureCodeId, pictureCode } = this
    const check = await http.post<string>('/login/checkPictureCode', { pictureCodeId, pictureCode })
    const pictureSecurityCode = check.data
    const { code, msg } =
      check.code === 0 ? await http.post('/login/getIdentityCode', { ...phone, pictureSecurityCode }) : check
    if (code === 0) return this.openSmsCodePage({ type, ...phone, securityCode: pictureSecurityCode })
    message(msg)
    return this.getPictureAndCode()
  },

  /** Sends the SMS code without a captcha. The server allows this for logged-in users. */
  async checkNotImageAuthCode(phone: PhoneNumber) {
    if (await sendToServer('/account/getVerificationCode', phone))
      await this.openSmsCodePage({ type: 'changeBind', ...phone })
  },

  async openSmsCodePage(step: SmsCodePageParams) {
    if (this.isOnTop()) await openSmsCodePage(step)
  },
})
export type loginRegisterModel = InstanceType<typeof loginRegisterModel>
