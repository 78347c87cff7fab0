import { askForConfirmation } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginPasswordModel, MIN_PASSWORD_LENGTH } from '../loginPasswordModel'
import { restartPhoneVerification } from '../restartPhoneVerification'
import { PasswordView } from './PasswordView'

/**
 * Asks whether the user has verified the phone number themselves: an attacker could verify their own number, and send
 * the user a link with it. `outcome` tells the user what happens if they agree.
 */
const confirmOwnPhoneNumber = (outcome: string) =>
  askForConfirmation(outcome, { title: '你刚刚验证了自己的手机号吗？', ok: '是的' })

/** Sets a password for a phone number that was verified outside the app. Only deep links open this page. */
export const PasswordController = Controllers.createClass({
  models: { loginPasswordModel, bindAccountModel },
  passes: { loginPasswordModel: ['fetchPassword'] },

  initialize() {
    this.loadView(PasswordView)
  },
  onCreate() {
    if (!this.getUrlParam('securityCode')) restartPhoneVerification(this, this.getUrlParam('type'))
  },

  getUrlParam(name: string) {
    return location.getQueryArgv(name, this.__url) ?? ''
  },

  async finish() {
    const { loginPasswordModel: account, bindAccountModel: binding } = this
    const { password } = account
    if (password.length < MIN_PASSWORD_LENGTH) return message(`密码至少${MIN_PASSWORD_LENGTH}位`)
    const securityCode = this.getUrlParam('securityCode')
    switch (this.getUrlParam('type')) {
      case 'reset':
        if (await confirmOwnPhoneNumber('这个手机号的账号会换成新密码，你需要重新登录。'))
          await account.reset(securityCode)
        break
      case 'bindingUnRegister':
        if (await confirmOwnPhoneNumber('谁有这个手机号，谁就能登录你的账号。'))
          await binding.bindPhone(securityCode, password)
        break
      default:
        if (await confirmOwnPhoneNumber('会用这个手机号注册一个新账号，并登录新账号。'))
          await account.register(securityCode)
    }
  },

  render: () => ({}),
})
export type PasswordController = InstanceType<typeof PasswordController>
