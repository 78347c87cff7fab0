import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { RegisterFlowType } from '../accountTypes'
import { countSeconds } from '../form/countSeconds'

/** The phone that an SMS code was sent to, and the code that the user types. */
export const loginAuthModel = Models.createClass({
  type: slot<RegisterFlowType | null>(),
  phoneNum: '',
  areaCode: '',
  pictureSecurityCode: '',
  authCode: '',
  /** Each code that was sent gets a field of its own. */
  codeCount: 1,
  /** The code that was right, and the proof that it gave. */
  proven: { code: '', proof: '' },
  /** Seconds until another code can be sent. */
  time: 0,
  stopTimer() {},
  getCodeAgain: slot<(() => Promise<void>) & { isRunning: boolean }>(),

  initialize() {
    this.type = this.getQueryArgv('type') as RegisterFlowType | null
    this.phoneNum = this.getQueryArgv('phone') ?? ''
    this.areaCode = this.getQueryArgv('areaCode') ?? ''
    this.pictureSecurityCode = this.getQueryArgv('securityCode') ?? ''
    this.getCodeAgain = oneAtATime(
      () => this.sendCode(),
      () => this.change(),
    )
  },

  setTimer() {
    this.stopTimer()
    this.stopTimer = countSeconds((left) => {
      this.time = left
      this.change()
    })
  },

  fetchAuthCode(text: string) {
    this.authCode = text
    this.change()
  },

  /** Sends another code to the same phone. What was typed of the former one is emptied. */
  async sendCode() {
    if (this.time > 0) return
    const phone = { phone: this.phoneNum, areaCode: this.areaCode }
    const { code, msg } =
      this.type === 'changeBind'
        ? await http.post('/account/getVerificationCode', phone)
        : await http.post('/login/getIdentityCode', { ...phone, pictureSecurityCode: this.pictureSecurityCode })
    if (code !== 0) return message(msg)
    this.authCode = ''
    this.codeCount++
    this.setTimer()
  },

  /**
   * Resolves to the proof that the phone is the user's; nothing after a wrong code. A code serves once, its proof
   * until the last step has succeeded.
   */
  async provePhone() {
    const code = this.authCode
    if (this.proven.code !== code) {
      const proof = await this.checkIdentityCode()
      if (!proof) return
      this.proven = { code, proof }
    }
    return this.proven.proof
  },

  async checkIdentityCode() {
    const { phoneNum: phone, areaCode, authCode: identityCode } = this
    const { code, msg, data } = await http.post<string>('/login/checkIdentityCode', { areaCode, phone, identityCode })
    if (code === 0) return data
    message(msg)
  },
})
export type loginAuthModel = InstanceType<typeof loginAuthModel>
