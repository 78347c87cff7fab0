import { Controllers } from '@/core/framework/createClass'
import { loginRegisterModel } from '../loginRegisterModel'
import { PhoneChangeView } from './PhoneChangeView'

/** The page where users enter a new phone number for their account. The next page verifies it. */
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
