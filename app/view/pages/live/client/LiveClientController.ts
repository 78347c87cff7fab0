import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LiveClientView } from './LiveClientView'
import { liveClientModel } from './liveClientModel'

export const LiveClientController = Controllers.createClass({
  models: { liveClientModel, loginClientModel },

  initialize() {
    this.loadView(withLoadingPage(LiveClientView, ({ info }) => !info.isEmpty(), '我的'))
  },

  onShow() {
    this.liveClientModel.fetch()
  },

  render() {
    const { record } = this.liveClientModel
    return { info: record.get(), loading: record.loading, loginClientId: this.loginClientModel.get().get('clientId') }
  },
})
export type LiveClientController = InstanceType<typeof LiveClientController>
