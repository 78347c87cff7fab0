import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { remindModel } from '@/view/shared/remindModel'
import { RemindAllView } from './RemindAllView'

/** The message center. It lists the kinds of messages, each with its number of unread messages. */
export const RemindAllController = Controllers.createClass({
  models: { remindModel, loginClientModel },

  initialize() {
    this.loadView(RemindAllView)
  },

  onShow() {
    this.remindModel.fetchRemindCount()
  },

  render() {
    return {
      remindCount: this.remindModel.getRemindCount(),
      clientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type RemindAllController = InstanceType<typeof RemindAllController>
