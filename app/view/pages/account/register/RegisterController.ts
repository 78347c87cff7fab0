import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { RegisterView } from './RegisterView'

/** The first page of every flow that proves a phone number: the number, and a picture to read. */
export const RegisterController = Controllers.createClass({
  models: { loginRegisterModel },
  passes: {
    loginRegisterModel: ['fetchPhoneNum', 'fetchPictureAuthCode', 'fetchAreaCode', 'fetchAuth'],
  },

  initialize() {
    this.loadView(RegisterView)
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
