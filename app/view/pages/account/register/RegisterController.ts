import { Controllers } from '@/core/framework/createClass'
import { loginModel } from '../loginModel'
import { loginRegisterModel } from '../loginRegisterModel'
import { RegisterView } from './RegisterView'

/** The first page of every flow that proves a phone number: the number, and a picture to read. */
export const RegisterController = Controllers.createClass({
  /** `loginModel` has the area codes. */
  models: { loginRegisterModel, loginModel },

  initialize() {
    this.loadView(RegisterView)
  },
  onCreate() {
    this.onChangePictureCode()
  },
  onResume() {
    this.onChangePictureCode()
  },

  onChangePictureCode() {
    this.loginRegisterModel.getPictureAndCode()
  },
  fetchPhoneNum(text: string) {
    this.loginRegisterModel.fetchPhoneNum(text)
  },
  fetchPictureAuthCode(text: string) {
    this.loginRegisterModel.fetchPictureAuthCode(text)
  },
  fetchAreaCode(code: string) {
    this.loginRegisterModel.fetchAreaCode(code)
  },
  fetchAreaData() {
    this.loginModel.fetchAreaData()
  },
  fetchAuth() {
    return this.loginRegisterModel.fetchAuth()
  },

  render() {
    const { phoneNum, pictureCode, picture, areaNum } = this.loginRegisterModel
    return {
      picture,
      canGoOn: phoneNum !== '' && pictureCode !== '',
      areaNum,
      areaData: this.loginModel.getAreaData(),
      hasAreaFailed: this.loginModel.hasAreaFailed,
      isOffer: this.loginRegisterModel.getQueryArgv('type') === 'newAccount',
    }
  },
})
export type RegisterController = InstanceType<typeof RegisterController>
