import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { RegisterFlowType } from '../accountTypes'
import { startResendCountdown } from '../form/startResendCountdown'

/**
 * The phone number that an SMS code was sent to, and the code that the user enters. Despite its name, `fetchAuthCode`
 * sends no request: it stores what the user enters.
 */
export const loginAuthModel = Models.createClass({
  type: declareField<RegisterFlowType | null>(),
  phoneNum: '',
  areaCode: '',
  pictureSecurityCode: '',
  authCode: '',
  /** How many codes were sent. Used as the `key` of the code's text input, which clears the input for each new code. */
  codeCount: 1,
  /** The last SMS code that the server accepted, and the token that it returned for this code. */
  acceptedCode: { code: '', proof: '' },
  /** Seconds until the user can request another SMS code. */
  time: 0,
  stopTimer() {},
  getCodeAgain: declareField<(() => Promise<void>) & { isRunning: boolean }>(),

  initialize() {
    this.type = this.getQueryArgv('type') as RegisterFlowType | null
    this.phoneNum = this.getQueryArgv('phone') ?? ''
    this.areaCode = this.getQueryArgv('areaCode') ?? ''
    this.pictureSecurityCode = this.getQueryArgv('securityCode') ?? ''
    this.getCodeAgain = oneAtATime(
      () => this.resendCode(),
      () => this.change(),
    )
  },

  setTimer() {
    this.stopTimer()
    this.stopTimer = startResendCountdown((left) => {
      this.time = left
      this.change()
    })
  },

  fetchAuthCode(text: string) {
    this.authCode = text
    this.change()
  },

  async resendCode() {
    if (this.time > 0) return
    const phone = { phone: this.phoneNum, areaCode: this.areaCode }
    const isSent =
      this.type === 'changeBind'
        ? await sendToServer('/account/getVerificationCode', phone)
        : await sendToServer('/login/getIdentityCode', { ...phone, pictureSecurityCode: this.pictureSecurityCode })
    if (!isSent) return
    this.authCode = ''
    this.codeCount++
    this.setTimer()
  },

  /**
   * Resolves to a token that proves that the phone number is the user's, or to undefined if the code is wrong. The
   * server accepts each code only once, so the token is kept: if the last step of the flow fails, the user can retry
   * with the same code.
   */
  async verifyPhoneNumber() {
    const { phoneNum: phone, areaCode, authCode: identityCode } = this
    if (this.acceptedCode.code !== identityCode) {
      const proof = await fetchData.post<string>('/login/checkIdentityCode', { areaCode, phone, identityCode })
      if (!proof) return
      this.acceptedCode = { code: identityCode, proof }
    }
    return this.acceptedCode.proof
  },
})
export type loginAuthModel = InstanceType<typeof loginAuthModel>
