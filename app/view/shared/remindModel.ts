import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { loginState } from '@/core/session/loginState'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** Numbers of unread notifications, with the text and time of the newest one of each kind. */
export interface RemindCount {
  /** Number of unread comments, replies, and notices about homework for courses. */
  commentNum: number
  /** Number of new likes and bookmarks. */
  otherNum?: number
  /** Number of new rewards (virtual tips for the user's posts) and thanks. */
  rewardNum?: number
  /** Number of unread messages from the Panquo team. */
  letterNum: number
  questionNum: number
  followNum: number
  courseNum?: number
  /** Number of unread replies to the user's feedback about the app. */
  feedbackNum?: number
  /** Number of unread notifications about comments, likes, bookmarks and rewards. */
  showNum: number
  /** Not 0 if there is news about the user's Mulbo (the app's points). In this case, the profile shows a red dot. */
  pointNum: number
  recipeDraftNum: number

  commentLastMsg?: string
  otherLastMsg?: string
  rewardLastMsg?: string
  letterLastMsg?: string
  questionLastMsg?: string
  followLastMsg?: string
  courseLastMsg?: string

  /**
   * Times of the newest notifications of each kind, as "yyyy-MM-dd hh:mm:ss". The year is 0 or 1 if the user has never
   * had a notification of this kind.
   */
  commentLastTime?: string
  otherLastTime?: string
  rewardLastTime?: string
  letterLastTime?: string
  questionLastTime?: string
  followLastTime?: string
  courseLastTime?: string
  feedbackLastTime?: string
}

/** The numbers of unread notifications that add up to `RemindCount.showNum`. */
export interface ShowRemindCount {
  rewardNum: number
  commentNum: number
  otherNum: number
}

/** The notification lists, named after the last segment of their URL, e.g. "/remind/comment". */
export type RemindKind = 'comment' | 'other' | 'reward' | 'question'

const EMPTY_REMIND_COUNT: Immutable<RemindCount> = toImmutable({
  followNum: 0,
  questionNum: 0,
  showNum: 0,
  commentNum: 0,
  letterNum: 0,
  pointNum: 0,
  recipeDraftNum: 0,
})
const EMPTY_SHOW_REMIND_COUNT: Immutable<ShowRemindCount> = toImmutable({ rewardNum: 0, commentNum: 0, otherNum: 0 })

/** The counts are shared by all screens, and reset when the user logs out. */
const getSharedCounts = createSharedStateGetter((screens) => ({
  screens,
  unread: EMPTY_REMIND_COUNT,
  news: EMPTY_SHOW_REMIND_COUNT,
}))

/** Numbers of unread notifications, e.g. for badges. */
export const remindModel = Models.createClass({
  counts: declareField<ReturnType<typeof getSharedCounts>>(),

  initialize() {
    this.counts = getSharedCounts(this)
  },

  async fetchRemindCount() {
    const unread = loginState.getClientId() ? await fetchData<RemindCount | null>('/remind/getAllRemindNum') : null
    if (unread === undefined) return
    this.counts.unread = unread ? toImmutable(unread) : EMPTY_REMIND_COUNT
    this.counts.screens.change()
  },

  async fetchAllShowRemindCount() {
    const news = await fetchData<ShowRemindCount | null>('/remind/getAllShowRemindNum')
    if (news === undefined) return
    this.counts.news = news ? toImmutable(news) : EMPTY_SHOW_REMIND_COUNT
    this.counts.screens.change()
  },

  getRemindCount() {
    return this.counts.unread
  },
  getAllShowRemindCount() {
    return this.counts.news
  },

  /** Called when the user opens a notification list: sets its unread count to 0. */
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
