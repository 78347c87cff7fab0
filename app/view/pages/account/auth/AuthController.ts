import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginPasswordModel, MIN_PASSWORD_LENGTH } from '../loginPasswordModel'
import { restartPhoneVerification } from '../restartPhoneVerification'
import { isSmsCodeUrlFromApp } from '../smsCodePage'
import { loginAuthModel } from './loginAuthModel'
import { SmsCodeView } from './SmsCodeView'

/**
 * Second page of each flow that verifies a phone number. The user enters the SMS code and a new password; only changing
 * the bound phone number needs no password.
 */
export const AuthController = Controllers.createClass({
  models: { loginAuthModel, loginPasswordModel, bindAccountModel },
  passes: { loginAuthModel: ['getCodeAgain', 'fetchAuthCode'], loginPasswordModel: ['fetchPassword'] },

  initialize() {
    this.loadView(SmsCodeView)
  },
  onCreate() {
    if (isSmsCodeUrlFromApp(this.__url)) this.loginAuthModel.setTimer()
    else restartPhoneVerification(this, this.loginAuthModel.type)
  },
  onDestroy() {
    this.loginAuthModel.stopTimer()
  },

  /**
   * Verifies the SMS code, then completes the flow: creates the account, resets the password or binds the phone number.
   */
  async finish() {
    const securityCode = await this.loginAuthModel.verifyPhoneNumber()
    if (!securityCode) return
    switch (this.loginAuthModel.type) {
      case 'register':
        return this.loginPasswordModel.register(securityCode)
      case 'reset':
        return this.loginPasswordModel.reset(securityCode)
      case 'binding':
      case 'newAccount':
        return this.bindAccountModel.bindPhone(securityCode, this.loginPasswordModel.password)
      case 'changeBind':
        return this.bindAccountModel.changePhone(securityCode)
    }
  },

  render() {
    const { authCode, codeCount, time, type, getCodeAgain } = this.loginAuthModel
    const needsPassword = type !== 'changeBind'
    return {
      codeCount,
      timer: time,
      isSendingCode: getCodeAgain.isRunning,
      needsPassword,
      canFinish: authCode !== '' && (!needsPassword || this.loginPasswordModel.password.length >= MIN_PASSWORD_LENGTH),
    }
  },
})
export type AuthController = InstanceType<typeof AuthController>
