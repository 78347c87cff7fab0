import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { parseServerTime } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import { AccountDeletionView } from './AccountDeletionView'

const DAY_MS = 24 * 60 * 60 * 1000
/** Users can delete their account only if it's older than this number of days. */
const NEW_ACCOUNT_DAYS = 7

/** The page that explains what happens when the user deletes their account. */
export const LogoffController = Controllers.createClass({
  models: { loginClientModel },

  initialize() {
    this.loadView(AccountDeletionView)
  },

  /**
   * Returns the account's age in whole days, or 0 for guests and if the creation time can't be loaded. After some
   * logins, the session contains only the user's id, so the creation time has to be loaded first.
   */
  async getAccountAgeInDays() {
    const session = this.loginClientModel
    if (session.get().get('clientId') && !session.get().get('createTime')) await session.fetch()
    const createTime = session.get().get('createTime')
    if (!createTime) return 0
    return Math.floor((getServerTime() - parseServerTime(createTime).getTime()) / DAY_MS)
  },

  async goOn() {
    const age = await this.getAccountAgeInDays()
    if (age <= NEW_ACCOUNT_DAYS) message('新账号注册七天内无法注销，请谅解～')
    else if (this.isOnTop()) await page.go('/logoff/confirm')
  },

  render: () => ({}),
})
export type LogoffController = InstanceType<typeof LogoffController>
