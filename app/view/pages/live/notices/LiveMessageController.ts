import { Controllers } from '@/core/framework/createClass'
import { LiveMessageView } from './LiveMessageView'
import { liveClientMessageModel } from './liveNotices'

/** What the user is told about live lessons. */
export const LiveMessageController = Controllers.createClass({
  models: { liveClientMessageModel },

  initialize() {
    this.loadView(LiveMessageView)
  },
  onCreate() {
    return this.liveClientMessageModel.fetchComponent()
  },
  onResume() {
    this.liveClientMessageModel.fetchComponent()
  },
  fetchComponentMore() {
    return this.liveClientMessageModel.fetchComponentMore()
  },
  render() {
    return { messageData: this.liveClientMessageModel.get() }
  },
})
export type LiveMessageController = InstanceType<typeof LiveMessageController>
