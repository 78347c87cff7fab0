import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { RegisterView } from './RegisterView'

/** The first page of every flow that proves a phone number: the number, and a picture to read. */
export const RegisterController = Controllers.createClass({
  models: { loginRegisterModel },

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
  fetchAuth() {
    return this.loginRegisterModel.fetchAuth()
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
