import { Controllers } from '@/core/framework/createClass'
import { loginModel } from '../loginModel'
import { loginRegisterModel } from '../loginRegisterModel'
import { PhoneChangeView } from './PhoneChangeView'

/** Takes the account's new phone number, which the next page proves. */
export const PhoneChangeController = Controllers.createClass({
  /** `loginModel` has the area codes. */
  models: { loginRegisterModel, loginModel },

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
  fetchAreaData() {
    this.loginModel.fetchAreaData()
  },

  render() {
    return {
      phoneNum: this.loginRegisterModel.phoneNum,
      areaNum: this.loginRegisterModel.areaNum,
      areaData: this.loginModel.getAreaData(),
      hasAreaFailed: this.loginModel.hasAreaFailed,
    }
  },
})
export type PhoneChangeController = InstanceType<typeof PhoneChangeController>
