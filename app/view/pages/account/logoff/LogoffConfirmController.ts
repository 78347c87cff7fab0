import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import { ConfirmAccountDeletionView } from './ConfirmAccountDeletionView'
import { logoffModel } from './logoffModel'

/** The page that asks for a last confirmation before the account is deleted. */
export const LogoffConfirmController = Controllers.createClass({
  models: { logoffModel },

  initialize() {
    this.loadView(ConfirmAccountDeletionView)
  },

  async logoff() {
    if (await withLoading(this.logoffModel.logoff())) message('注销成功')
  },

  render: () => ({}),
})
export type LogoffConfirmController = InstanceType<typeof LogoffConfirmController>
