import { Controllers } from '@/core/framework/createClass'
import { LiveMessageView } from './LiveMessageView'
import { liveClientMessageModel } from './liveNotices'

export const LiveMessageController = Controllers.createClass({
  models: { liveClientMessageModel },

  initialize() {
    this.loadView(LiveMessageView)
  },
  onShow() {
    this.liveClientMessageModel.fetch()
  },
  render() {
    return { messageData: this.liveClientMessageModel.get() }
  },
})
export type LiveMessageController = InstanceType<typeof LiveMessageController>
