import { Controllers } from '@/core/framework/createClass'
import type { BriefBindState } from '../accountTypes'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginModel } from '../loginModel'
import { SHORTEST_PASSWORD } from '../loginPasswordModel'
import { PhoneLoginView } from './PhoneLoginView'

/** Logs in by phone and password, or through QQ or WeChat. */
export const PhoneLoginController = Controllers.createClass({
  models: { loginModel, bindAccountModel },

  initialize() {
    this.loadView(PhoneLoginView)
  },

  fetchPhoneLogin(next: () => void) {
    return this.loginModel.fetchPhoneLogin(next)
  },
  fetchPhoneNum(text: string) {
    this.loginModel.fetchPhoneNum(text)
  },
  fetchPassword(text: string) {
    this.loginModel.fetchPassword(text)
  },
  fetchAreaCode(code: string) {
    this.loginModel.fetchAreaCode(code)
  },
  fetchIsBind(next?: (state: BriefBindState) => void) {
    return this.bindAccountModel.fetchIsBind(next)
  },

  render() {
    const { phoneNum, password, areaCode } = this.loginModel
    return {
      canLogIn: phoneNum !== '' && password.length >= SHORTEST_PASSWORD,
      areaNum: areaCode || '+86',
    }
  },
})
export type PhoneLoginController = InstanceType<typeof PhoneLoginController>
