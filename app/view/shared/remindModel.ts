import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { lasting } from '@/core/list/lasting'
import { page } from '@/core/page/page'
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
const openCounts = lasting((screens) => ({ screens, unread: NOTHING_UNREAD, news: NOTHING_NEW }))

/** How much the user has not read yet. */
export const remindModel = Models.createClass({
  counts: slot<ReturnType<typeof openCounts>>(),

  initialize() {
    this.counts = openCounts(this)
  },

  async fetchRemindCount() {
    if (!page.checkLogin(null, true)) return
    const unread = await ask<RemindCount | null>('/remind/getAllRemindNum')
    if (unread === undefined) return
    this.counts.unread = unread ? toImmutable(unread) : NOTHING_UNREAD
    this.counts.screens.change()
  },

  async fetchAllShowRemindCount() {
    const news = await ask<ShowRemindCount | null>('/remind/getAllShowRemindNum')
    if (news === undefined) return
    this.counts.news = news ? toImmutable(news) : NOTHING_NEW
    this.counts.screens.change()
  },

  getRemindCount() {
    return this.counts.unread
  },
  getAllShowRemindCount() {
    return this.counts.news
  },

  /** An opened list counts as read. */
  markRead(kind: RemindKind) {
    const { counts } = this
    if (kind === 'question') {
      counts.unread = counts.unread.set('questionNum', 0)
    } else {
      const read = counts.news.get(`${kind}Num`)
      counts.unread = counts.unread.update('showNum', (unread) => Math.max(0, unread - read))
      counts.news = counts.news.set(`${kind}Num`, 0)
    }
    counts.screens.change()
  },
})
export type remindModel = InstanceType<typeof remindModel>
