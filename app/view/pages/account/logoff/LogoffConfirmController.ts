import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { LogoffConfirmView } from './LogoffConfirmView'
import { logoffModel } from './logoffModel'

/** The last question before the account is deleted. */
export const LogoffConfirmController = Controllers.createClass({
  models: { logoffModel },

  initialize() {
    this.loadView(LogoffConfirmView)
  },

  async logoff() {
    if (!(await withLoading(this.logoffModel.logoff()))) return
    message('注销成功')
    // The spinner leaves no way but back.
    await page.backToTop('index')
  },

  render: () => ({}),
})
export type LogoffConfirmController = InstanceType<typeof LogoffConfirmController>
