import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { message } from '@/core/util/message'
import type { PictureCode, RegisterFlowType } from './accountTypes'
import { type CodeStep, openCodeStep, type Phone } from './codeStep'

/** Takes the phone number that the user wants to prove, and has a code sent to it. */
export const loginRegisterModel = Models.createClass({
  phoneNum: '',
  areaNum: '+86',
  /** What the user reads in the picture. */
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
    const code = await ask.post<PictureCode>('/login/getPictureCode')
    if (!code) return
    this.picture = code.picture
    this.pictureCodeId = code.pictureCodeId
    this.change()
  },

  /** Has a code sent and goes on to the code step, unless the phone does not fit what the user wants to do. */
  async fetchAuth() {
    const phone = { phone: this.phoneNum, areaCode: this.areaNum }
    const isRegistered = await ask.post<boolean>('/login/isRegister', phone)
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

  /** Only who has read the picture gets an SMS. Each try needs a picture of its own. */
  async checkAuthCode(type: RegisterFlowType, phone: Phone) {
    const { pictureCodeId, pictureCode } = this
    const check = await http.post<string>('/login/checkPictureCode', { pictureCodeId, pictureCode })
    const pictureSecurityCode = check.data
    const { code, msg } =
      check.code === 0 ? await http.post('/login/getIdentityCode', { ...phone, pictureSecurityCode }) : check
    if (code === 0) return this.openCodeStep({ type, ...phone, securityCode: pictureSecurityCode })
    message(msg)
    return this.getPictureAndCode()
  },

  /** A logged-in user gets the SMS without a picture. */
  async checkNotImageAuthCode(phone: Phone) {
    if (await tell('/account/getVerificationCode', phone)) await this.openCodeStep({ type: 'changeBind', ...phone })
  },

  async openCodeStep(step: CodeStep) {
    if (this.isOnTop()) await openCodeStep(step)
  },
})
export type loginRegisterModel = InstanceType<typeof loginRegisterModel>
