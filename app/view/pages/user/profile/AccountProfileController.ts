import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { pendingPicturesMixin } from '@/view/shared/pendingPicturesMixin'
import { accountModel } from '../accountModel'
import { ProfileView } from './ProfileView'

/** The page where users edit their profile. Each change is saved at once. */
export const AccountProfileController = Controllers.createClass({
  uses: [pendingPicturesMixin],
  models: { accountModel },
  passes: { accountModel: ['modPerson', 'setAddress'] },

  initialize() {
    this.loadView(withLoadingPage(ProfileView, ({ clientData }) => clientData.get('clientId'), '个人设置'))
  },

  onShow() {
    this.accountModel.fetchAddress()
    this.accountModel.fetch()
  },

  render() {
    return {
      clientData: this.accountModel.getClientData(),
      loading: this.accountModel.client.loading,
      address: this.accountModel.getAddress(),
    }
  },
})
export type AccountProfileController = InstanceType<typeof AccountProfileController>
