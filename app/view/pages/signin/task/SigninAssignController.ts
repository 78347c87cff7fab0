import { Controllers } from '@/core/framework/createClass'
import { SigninAssignView } from './SigninAssignView'
import { signinAssignModel } from './signinAssignModel'

/** Page with the tasks that the user got from the lucky wheel. */
export const SigninAssignController = Controllers.createClass({
  models: { signinAssignModel },
  passes: { signinAssignModel: ['drawPoint'] },

  initialize() {
    this.loadView(SigninAssignView)
  },

  onShow() {
    this.signinAssignModel.fetchClientTasks()
  },

  render() {
    return {
      medalsData: this.signinAssignModel.getMedalsData(),
      clientTasks: this.signinAssignModel.getClientTasks(),
    }
  },
})
export type SigninAssignController = InstanceType<typeof SigninAssignController>
