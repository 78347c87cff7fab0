import { isAgreed } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { message } from '@/core/util/message'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginPasswordModel, SHORTEST_PASSWORD } from '../loginPasswordModel'
import { restartFlow } from '../restartFlow'
import { PasswordView } from './PasswordView'

/** Whoever has sent the link may have proven a phone of their own. */
const isOwnPhone = (outcome: string) => isAgreed(outcome, { title: '你刚刚验证了自己的手机号吗？', ok: '是的' })

/** Sets a password for a phone that was proven elsewhere: only links from outside lead here. */
export const PasswordController = Controllers.createClass({
  models: { loginPasswordModel, bindAccountModel },
  passes: { loginPasswordModel: ['fetchPassword'] },

  initialize() {
    this.loadView(PasswordView)
  },
  onCreate() {
    if (!this.getArgument('securityCode')) restartFlow(this, this.getArgument('type'))
  },

  getArgument(name: string) {
    return location.getQueryArgv(name, this.__url) ?? ''
  },

  async finish() {
    const { loginPasswordModel: account, bindAccountModel: binding } = this
    const { password } = account
    if (password.length < SHORTEST_PASSWORD) return message(`密码至少${SHORTEST_PASSWORD}位`)
    const securityCode = this.getArgument('securityCode')
    switch (this.getArgument('type')) {
      case 'reset':
        if (await isOwnPhone('这个手机号的账号会换成新密码，你需要重新登录。')) await account.reset(securityCode)
        break
      case 'bindingUnRegister':
        if (await isOwnPhone('谁有这个手机号，谁就能登录你的账号。')) await binding.bindPhone(securityCode, password)
        break
      default:
        if (await isOwnPhone('会用这个手机号注册一个新账号，并登录新账号。')) await account.register(securityCode)
    }
  },

  render: () => ({}),
})
export type PasswordController = InstanceType<typeof PasswordController>
