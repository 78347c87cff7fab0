import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { ConfirmAccountDeletionView } from './ConfirmAccountDeletionView'
import { logoffModel } from './logoffModel'

/** Last confirmation before the account is deleted. */
export const LogoffConfirmController = Controllers.createClass({
  models: { logoffModel },

  initialize() {
    this.loadView(ConfirmAccountDeletionView)
  },

  async logoff() {
    if (!(await withLoading(this.logoffModel.logoff()))) return
    message('注销成功')
    // No need to check whether this page is still focused: while the spinner was shown, the user could only go back.
    await page.backToTop('index')
  },

  render: () => ({}),
})
export type LogoffConfirmController = InstanceType<typeof LogoffConfirmController>
