import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { FriendInvitationView } from './FriendInvitationView'
import { inviteModel } from './inviteModel'

export const FriendInvitationController = Controllers.createClass({
  models: { loginClientModel, inviteModel },
  passes: { inviteModel: ['inviteClient'] },

  initialize() {
    this.loadView(withLoadingPage(FriendInvitationView, ({ inviteData }) => inviteData.get('code'), '邀请好友'))
  },

  onShow() {
    // Reload the user, because the invitation that they share contains their name and picture.
    this.loginClientModel.fetch()
    this.inviteModel.fetch()
  },

  render() {
    return {
      inviteData: this.inviteModel.get(),
      loading: this.inviteModel.invitation.loading,
      clientData: this.loginClientModel.get(),
    }
  },
})
export type FriendInvitationController = InstanceType<typeof FriendInvitationController>
