import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { remindModel } from '@/view/shared/remindModel'
import { RemindAllView } from './RemindAllView'

/** The message center. It lists the kinds of messages, each with its number of unread messages. */
export const RemindAllController = Controllers.createClass({
  models: { remindModel },

  initialize() {
    this.loadView(RemindAllView)
  },

  onShow() {
    this.remindModel.fetchRemindCount()
  },

  render() {
    return {
      remindCount: this.remindModel.getRemindCount(),
      clientId: loginState.getClientId(),
    }
  },
})
export type RemindAllController = InstanceType<typeof RemindAllController>
