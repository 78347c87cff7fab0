import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { FriendInvitationView } from './FriendInvitationView'
import { inviteModel } from './inviteModel'

export const FriendInvitationController = Controllers.createClass({
  models: { loginClientModel, inviteModel },

  initialize() {
    this.loadView(FriendInvitationView)
  },

  onCreate() {
    // The share names the user as the service knows him now.
    this.loginClientModel.fetch()
    return this.inviteModel.fetch()
  },
  onResume() {
    this.inviteModel.fetch()
  },

  inviteClient(code: string) {
    return this.inviteModel.inviteClient(code)
  },

  render() {
    return {
      inviteData: this.inviteModel.get(),
      hasFailed: this.inviteModel.hasFailed,
      clientData: this.loginClientModel.get(),
    }
  },
})
export type FriendInvitationController = InstanceType<typeof FriendInvitationController>
