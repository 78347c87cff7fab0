import type { Page } from '@/components/content/contentItem'
import { likeRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { getPageType } from '@/core/router/getPageType'
import { message } from '@/core/util/message'
import type { RemindKind } from '@/view/shared/remindModel'
import { type Remind, type RemindRow, RemindType } from './remindTypes'

const ADDRESSES: Record<RemindKind, string> = {
  comment: '/remind/getShowRemindCommentInfo',
  other: '/remind/getShowRemindLikeAndCollectInfo',
  reward: '/remind/getShowRemindRewardInfo',
  question: '/remind/getQuestionRemindInfo',
}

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

/** The notifications of the kind that the screen's address names, and what the user answers to them. */
export const remindListModel = Models.createClass({
  kind: slot<RemindKind>(),
  list: slot<PageHelper<Remind>>(),
  /** What the user has replied on this page, by what it answers. The service doesn't send it with the list. */
  replies: slot<Map<number, string>>(),

  initialize() {
    this.replies = new Map()
    this.kind = this.getSegment(1) as RemindKind
    this.list = new PageHelper(this, ADDRESSES[this.kind], (answer: Page<RemindRow> | { comment: Page<RemindRow> }) => {
      const { count, data } = 'comment' in answer ? answer.comment : answer
      return { count, data: data.map((row) => ({ ...toRemind(row), ownReply: this.replies.get(row.id) })) }
    })
  },

  showReply(id: number, text: string) {
    this.replies.set(id, text)
    this.list.patchAll((row) => (row.getIn(['id']) === id ? row.setIn(['ownReply'], text) : undefined))
  },

  like(key: RowKey) {
    return likeRow(this.list, key, this.list.getItem(key).get('id'))
  },
  reward(key: RowKey) {
    return rewardRow(this.list, key, this.list.getItem(key).get('id'))
  },
  thank(key: RowKey) {
    const row = this.list.getItem(key)
    return toggleRow(this.list, key, {
      mark: ['isThank'],
      waitsForAnswer: true,
      send: () => http.post('/content/thank', { contentId: row.get('contentId'), clientId: row.get('sendClientId') }),
    })
  },

  /** Thanks everybody who has rewarded the user in the last three days. */
  async thankAll() {
    if (await withLoading(tell('/content/thankAll'))) message('答谢成功')
  },
})
export type remindListModel = InstanceType<typeof remindListModel>
