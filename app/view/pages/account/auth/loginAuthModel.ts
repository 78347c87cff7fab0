import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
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
    const isSent =
      this.type === 'changeBind'
        ? await tell('/account/getVerificationCode', phone)
        : await tell('/login/getIdentityCode', { ...phone, pictureSecurityCode: this.pictureSecurityCode })
    if (!isSent) return
    this.authCode = ''
    this.codeCount++
    this.setTimer()
  },

  /**
   * Resolves to the proof that the phone is the user's; nothing after a wrong code. A code serves once, its proof
   * until the last step has succeeded.
   */
  async provePhone() {
    const { phoneNum: phone, areaCode, authCode: identityCode } = this
    if (this.proven.code !== identityCode) {
      const proof = await ask.post<string>('/login/checkIdentityCode', { areaCode, phone, identityCode })
      if (!proof) return
      this.proven = { code: identityCode, proof }
    }
    return this.proven.proof
  },
})
export type loginAuthModel = InstanceType<typeof loginAuthModel>
