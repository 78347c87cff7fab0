import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { LiveClientView } from './LiveClientView'
import { liveClientModel } from './liveClientModel'

export const LiveClientController = Controllers.createClass({
  models: { liveClientModel },

  initialize() {
    this.loadView(withLoadingPage(LiveClientView, ({ info }) => !info.isEmpty(), '我的'))
  },

  onShow() {
    this.liveClientModel.fetch()
  },

  render() {
    const { record } = this.liveClientModel
    return { info: record.get(), loading: record.loading, loginClientId: loginState.getClientId() }
  },
})
export type LiveClientController = InstanceType<typeof LiveClientController>
