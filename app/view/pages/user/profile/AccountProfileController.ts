import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { accountModel } from '../accountModel'
import { ProfileView } from './ProfileView'

/** What the user tells about himself. Every change is saved at once. */
export const AccountProfileController = Controllers.createClass({
  uses: [asksBeforeLeaving('头像', '上传')],
  models: { accountModel },
  passes: { accountModel: ['modPerson', 'setAddress'] },

  initialize() {
    this.loadView(whenLoaded(ProfileView, ({ clientData }) => clientData.get('clientId'), '个人设置'))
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
