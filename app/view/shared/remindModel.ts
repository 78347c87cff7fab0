import type { Page } from '@/components/content/contentItem'
import { likeRow, rewardRow } from '@/components/content/rowActions'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { getPageType } from '@/core/list/getPageType'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { type Owner, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { type Remind, type RemindCount, type RemindRow, RemindType, type ShowRemindCount } from './remindTypes'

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

const linkOf = (content?: { type: number; contentId: number }) =>
  (content && getPageType(content.type, content.contentId)) ?? ''

function toRemind(row: RemindRow): Remind {
  const entry = `/activityComponent/${row.activityComponent?.contentActivityComponentId}`
  const links =
    row.remindType === RemindType.SUPPORT
      ? { link: entry, rootLink: entry }
      : { link: linkOf(row), rootLink: linkOf(row.rootContent) }
  return { ...row, ...links, key: row.remindId }
}

const listOf = (owner: Owner, path: string) =>
  new PageHelper<Remind>(owner, path, (answer: Page<RemindRow> | { comment: Page<RemindRow> }) => {
    const { count, data } = 'comment' in answer ? answer.comment : answer
    return { count, data: data.map(toRemind) }
  })

/** The lists of notifications with the count that each of them lowers. */
const createLists = (owner: Owner) => ({
  reward: { list: listOf(owner, '/remind/getShowRemindRewardInfo'), count: 'rewardNum' as const },
  show: { list: listOf(owner, '/remind/getShowRemindCommentInfo'), count: 'commentNum' as const },
  like: { list: listOf(owner, '/remind/getShowRemindLikeAndCollectInfo'), count: 'otherNum' as const },
  question: { list: listOf(owner, '/remind/getQuestionRemindInfo'), count: undefined },
})

type Lists = ReturnType<typeof createLists>
export type RemindKind = keyof Lists

/** How much the user has not read yet, and the notifications themselves. */
export const remindModel = Models.createClass({
  lists: slot<Lists>(),

  initialize() {
    this.lists = createLists(this)
  },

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

  /** Loads a list from its start. What it tells counts as read from now on. */
  fetchList(kind: RemindKind) {
    const { list, count } = this.lists[kind]
    if (count) {
      const read = showRemindCount.get(count)
      remindCount = remindCount.update('showNum', (unread) => Math.max(0, unread - read))
      showRemindCount = showRemindCount.set(count, 0)
    } else {
      remindCount = remindCount.set('questionNum', 0)
    }
    this.change()
    return list.fetch()
  },

  fetchMore(kind: RemindKind) {
    return this.lists[kind].list.fetchNext()
  },

  getList(kind: RemindKind) {
    return this.lists[kind].list.get()
  },

  like(kind: RemindKind, key: RowKey) {
    const { list } = this.lists[kind]
    return likeRow(list, key, list.getItem(key).get('id'))
  },

  reward(kind: RemindKind, key: RowKey) {
    const { list } = this.lists[kind]
    return rewardRow(list, key, list.getItem(key).get('id'))
  },

  thank(kind: RemindKind, key: RowKey) {
    const { list } = this.lists[kind]
    const row = list.getItem(key)
    return toggleRow(list, key, {
      mark: ['isThank'],
      waitsForAnswer: true,
      send: () => http.post('/content/thank', { contentId: row.get('contentId'), clientId: row.get('sendClientId') }),
    })
  },

  /** Thanks everybody who has rewarded the user in the last three days. */
  async thankAll() {
    if (await withLoading(tell('/content/thankAll'))) message('答谢成功')
    // A load that is still on its way was asked for before.
    await this.lists.reward.list.settled()
  },
})
export type remindModel = InstanceType<typeof remindModel>
