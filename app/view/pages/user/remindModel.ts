import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { RemindCount } from './userTypes'

const NONE: Immutable<RemindCount> = toImmutable({
  followNum: 0,
  questionNum: 0,
  showNum: 0,
  commentNum: 0,
  letterNum: 0,
  pointNum: 0,
  recipeDraftNum: 0,
})

let remindCount = NONE

onUserLeave(() => {
  remindCount = NONE
})

/** How much the user has not read yet. All screens share the counts. */
export const remindModel = Models.createClass({
  async fetchRemindCount() {
    if (!page.checkLogin(null, true)) return
    const { code, msg, data } = await http.get<RemindCount>('/remind/getAllRemindNum')
    if (code !== 0) return message(msg)
    remindCount = toImmutable(data)
    this.change()
  },

  getRemindCount: () => remindCount,
})
export type remindModel = InstanceType<typeof remindModel>
