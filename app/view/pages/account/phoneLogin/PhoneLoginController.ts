import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginModel } from '../loginModel'
import { SHORTEST_PASSWORD } from '../loginPasswordModel'
import { PhoneLoginView } from './PhoneLoginView'

/** Logs in by phone and password, or through QQ or WeChat. */
export const PhoneLoginController = Controllers.createClass({
  models: { loginModel, bindAccountModel },
  passes: {
    loginModel: ['fetchPhoneLogin', 'fetchPhoneNum', 'fetchPassword', 'fetchAreaCode'],
    bindAccountModel: ['fetchIsBind'],
  },

  initialize() {
    this.loadView(PhoneLoginView)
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
