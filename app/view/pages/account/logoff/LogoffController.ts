import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { readTime } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { serviceTime } from '@/core/util/serviceTime'
import { LogoffView } from './LogoffView'

const DAY = 24 * 60 * 60 * 1000
/** An account can be deleted when it is older than so many whole days. */
const DAYS_BOUND = 7

/** Tells what it means to delete the account. */
export const LogoffController = Controllers.createClass({
  models: { loginClientModel },

  initialize() {
    this.loadView(LogoffView)
  },

  /** Right after some logins the session knows nothing but the user's id. A guest counts as new. */
  async getAge() {
    const session = this.loginClientModel
    if (Number(session.get().get('clientId')) && !session.get().get('createTime')) await session.fetch()
    const createTime = session.get().get('createTime')
    if (!createTime) return 0
    return Math.floor((serviceTime() - readTime(createTime).getTime()) / DAY)
  },

  async goOn() {
    const age = await this.getAge()
    if (age <= DAYS_BOUND) message('新账号注册七天内无法注销，请谅解～')
    else if (this.isOnTop()) await page.go('/logoff/confirm')
  },

  render: () => ({}),
})
export type LogoffController = InstanceType<typeof LogoffController>
