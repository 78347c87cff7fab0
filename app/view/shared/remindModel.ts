import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** How much the user has not read yet, with the text and the time of the newest message of each kind. */
export interface RemindCount {
  /** Comments, replies and homework notices. */
  commentNum: number
  /** Likes and collects. */
  otherNum?: number
  /** Rewards and thanks. */
  rewardNum?: number
  /** Official messages. */
  letterNum: number
  questionNum: number
  followNum: number
  courseNum?: number
  /** Replies to the user's feedback. */
  feedbackNum?: number
  /** Comments, likes, collects and rewards together. */
  showNum: number
  /** Not 0 when there is news of the user's Mulbo. */
  pointNum: number
  /** The recipes that the user has not published yet. */
  recipeDraftNum: number

  commentLastMsg?: string
  otherLastMsg?: string
  rewardLastMsg?: string
  letterLastMsg?: string
  questionLastMsg?: string
  followLastMsg?: string
  courseLastMsg?: string

  /** "yyyy-MM-dd hh:mm:ss", in the year 0 or 1 where there has never been a message. */
  commentLastTime?: string
  otherLastTime?: string
  rewardLastTime?: string
  letterLastTime?: string
  questionLastTime?: string
  followLastTime?: string
  courseLastTime?: string
  feedbackLastTime?: string
}

/** What is new in the lists of notifications. */
export interface ShowRemindCount {
  rewardNum: number
  commentNum: number
  otherNum: number
}

/** The lists of notifications, by the last word of their address. */
export type RemindKind = 'comment' | 'other' | 'reward' | 'question'

const NOTHING_UNREAD: Immutable<RemindCount> = toImmutable({
  followNum: 0,
  questionNum: 0,
  showNum: 0,
  commentNum: 0,
  letterNum: 0,
  pointNum: 0,
  recipeDraftNum: 0,
})
const NOTHING_NEW: Immutable<ShowRemindCount> = toImmutable({ rewardNum: 0, commentNum: 0, otherNum: 0 })

/** All screens share the counts. */
let remindCount = NOTHING_UNREAD
let showRemindCount = NOTHING_NEW

onUserLeave(() => {
  remindCount = NOTHING_UNREAD
  showRemindCount = NOTHING_NEW
})

/** How much the user has not read yet. */
export const remindModel = Models.createClass({
  async fetchRemindCount() {
    if (!page.checkLogin(null, true)) return
    const { code, msg, data } = await http.get<RemindCount>('/remind/getAllRemindNum')
    if (code !== 0) return message(msg)
    remindCount = data ? toImmutable(data) : NOTHING_UNREAD
    this.change()
  },

  async fetchAllShowRemindCount() {
    const { code, msg, data } = await http.get<ShowRemindCount>('/remind/getAllShowRemindNum')
    if (code !== 0) return message(msg)
    showRemindCount = data ? toImmutable(data) : NOTHING_NEW
    this.change()
  },

  getRemindCount: () => remindCount,
  getAllShowRemindCount: () => showRemindCount,

  /** An opened list counts as read. */
  markRead(kind: RemindKind) {
    if (kind === 'question') {
      remindCount = remindCount.set('questionNum', 0)
    } else {
      const read = showRemindCount.get(`${kind}Num`)
      remindCount = remindCount.update('showNum', (unread) => Math.max(0, unread - read))
      showRemindCount = showRemindCount.set(`${kind}Num`, 0)
    }
    this.change()
  },
})
export type remindModel = InstanceType<typeof remindModel>
