import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { isCodeStep } from '../codeStep'
import { loginPasswordModel, SHORTEST_PASSWORD } from '../loginPasswordModel'
import { restartFlow } from '../restartFlow'
import { AuthView } from './AuthView'
import { loginAuthModel } from './loginAuthModel'

/** The second page of every flow that proves a phone number: the code sent to it, and mostly a new password. */
export const AuthController = Controllers.createClass({
  models: { loginAuthModel, loginPasswordModel, bindAccountModel },
  passes: { loginAuthModel: ['getCodeAgain', 'fetchAuthCode'], loginPasswordModel: ['fetchPassword'] },

  initialize() {
    this.loadView(AuthView)
  },
  onCreate() {
    if (isCodeStep(this.__url)) this.loginAuthModel.setTimer()
    else restartFlow(this, this.loginAuthModel.type)
  },
  onDestroy() {
    this.loginAuthModel.stopTimer()
  },

  /** Checks the code, then does what the phone was proven for. */
  async finish() {
    const securityCode = await this.loginAuthModel.provePhone()
    if (!securityCode) return
    const { type, phoneNum: phone, areaCode } = this.loginAuthModel
    switch (type) {
      case 'register':
        return this.loginPasswordModel.register(securityCode, { phone, areaCode })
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
      canFinish: authCode !== '' && (!needsPassword || this.loginPasswordModel.password.length >= SHORTEST_PASSWORD),
    }
  },
})
export type AuthController = InstanceType<typeof AuthController>
