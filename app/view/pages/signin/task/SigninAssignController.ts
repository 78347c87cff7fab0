import { Controllers } from '@/core/framework/createClass'
import { SigninAssignView } from './SigninAssignView'
import { signinAssignModel } from './signinAssignModel'

/** The tasks that the user has drawn on the lucky wheel. */
export const SigninAssignController = Controllers.createClass({
  models: { signinAssignModel },

  initialize() {
    this.loadView(SigninAssignView)
  },

  onCreate() {
    this.fetchClientTasks()
  },
  onResume() {
    this.fetchClientTasks()
  },

  fetchClientTasks() {
    return this.signinAssignModel.fetchClientTasks()
  },
  fetchClientTasksMore() {
    return this.signinAssignModel.fetchClientTasksMore()
  },
  drawPoint(id: number) {
    return this.signinAssignModel.drawPoint(id)
  },

  render() {
    return {
      medalsData: this.signinAssignModel.getMedalsData(),
      clientTasks: this.signinAssignModel.getClientTasks(),
    }
  },
})
export type SigninAssignController = InstanceType<typeof SigninAssignController>
