import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { PhoneVerificationView } from './PhoneVerificationView'

/**
 * The first page when users register, reset their password, or bind a phone number. They enter the phone number and
 * solve a captcha.
 */
export const RegisterController = Controllers.createClass({
  models: { loginRegisterModel },
  passes: {
    loginRegisterModel: ['fetchPhoneNum', 'fetchPictureAuthCode', 'fetchAreaCode', 'fetchAuth'],
  },

  initialize() {
    this.loadView(PhoneVerificationView)
  },
  onShow() {
    this.onChangePictureCode()
  },

  onChangePictureCode() {
    this.loginRegisterModel.getPictureAndCode()
  },

  render() {
    const { phoneNum, pictureCode, picture, areaNum } = this.loginRegisterModel
    return {
      picture,
      canGoOn: phoneNum !== '' && pictureCode !== '',
      areaNum,
      isOffer: this.loginRegisterModel.getQueryArgv('type') === 'newAccount',
    }
  },
})
export type RegisterController = InstanceType<typeof RegisterController>
