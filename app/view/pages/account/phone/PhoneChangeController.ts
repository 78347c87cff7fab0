import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { PhoneChangeView } from './PhoneChangeView'

/** Takes the account's new phone number, which the next page proves. */
export const PhoneChangeController = Controllers.createClass({
  models: { loginRegisterModel },
  passes: { loginRegisterModel: ['fetchAuth', 'fetchPhoneNum', 'fetchAreaCode'] },

  initialize() {
    this.loadView(PhoneChangeView)
  },

  render() {
    return {
      phoneNum: this.loginRegisterModel.phoneNum,
      areaNum: this.loginRegisterModel.areaNum,
    }
  },
})
export type PhoneChangeController = InstanceType<typeof PhoneChangeController>
