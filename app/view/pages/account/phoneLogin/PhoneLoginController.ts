import { Controllers } from '@/core/framework/createClass'
import { bindAccountModel } from '../binding/bindAccountModel'
import { loginModel } from '../loginModel'
import { MIN_PASSWORD_LENGTH } from '../loginPasswordModel'
import { PhoneLoginView } from './PhoneLoginView'

/** The page for logging in by phone number and password, or with QQ or WeChat. */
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
      canLogIn: phoneNum !== '' && password.length >= MIN_PASSWORD_LENGTH,
      areaNum: areaCode || '+86',
    }
  },
})
export type PhoneLoginController = InstanceType<typeof PhoneLoginController>
