import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginPasswordModel } from '../loginPasswordModel'
import { restartFlow } from '../restartFlow'
import { PasswordView } from './PasswordView'

/** Sets a password for a phone that was proven elsewhere: only links from outside lead here. */
export const PasswordController = Controllers.createClass({
  models: { loginPasswordModel, bindAccountModel },
  passes: { loginPasswordModel: ['fetchPassword'] },

  initialize() {
    this.loadView(PasswordView)
  },
  onCreate() {
    if (!this.getArgument('securityCode')) restartFlow(this.getArgument('type'))
  },

  getArgument(name: string) {
    return location.getQueryArgv(name, this.__url) ?? ''
  },

  finish() {
    const securityCode = this.getArgument('securityCode')
    switch (this.getArgument('type')) {
      case 'reset':
        return this.loginPasswordModel.reset(securityCode)
      case 'bindingUnRegister':
        return this.bindAccountModel.bindPhone(securityCode, this.loginPasswordModel.password)
      default:
        return this.loginPasswordModel.register(securityCode)
    }
  },

  render: () => ({}),
})
export type PasswordController = InstanceType<typeof PasswordController>
