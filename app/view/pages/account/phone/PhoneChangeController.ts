import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { PhoneChangeView } from './PhoneChangeView'

/** Takes the account's new phone number, which the next page proves. */
export const PhoneChangeController = Controllers.createClass({
  models: { loginRegisterModel },

  initialize() {
    this.loadView(PhoneChangeView)
  },

  fetchAuth() {
    return this.loginRegisterModel.fetchAuth()
  },
  fetchPhoneNum(text: string) {
    this.loginRegisterModel.fetchPhoneNum(text)
  },
  fetchAreaCode(code: string) {
    this.loginRegisterModel.fetchAreaCode(code)
  },

  render() {
    return {
      phoneNum: this.loginRegisterModel.phoneNum,
      areaNum: this.loginRegisterModel.areaNum,
    }
  },
})
export type PhoneChangeController = InstanceType<typeof PhoneChangeController>
