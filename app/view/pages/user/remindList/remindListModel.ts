import type { PaginatedResponse } from '@/components/content/contentItem'
import { likeRow, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { getPageType } from '@/core/router/getPageType'
import { message } from '@/core/util/message'
import type { RemindKind } from '@/view/shared/remindModel'
import { type Remind, type RemindRow, RemindType } from './remindTypes'

const LIST_PATHS_BY_KIND: Record<RemindKind, string> = {
  comment: '/remind/getShowRemindCommentInfo',
  other: '/remind/getShowRemindLikeAndCollectInfo',
  reward: '/remind/getShowRemindRewardInfo',
  question: '/remind/getQuestionRemindInfo',
}

const getContentLink = (content?: { type: number; contentId: number }) =>
  (content && getPageType(content.type, content.contentId)) ?? ''

function toRemind(row: RemindRow): Remind {
  const entryLink = `/activityComponent/${row.activityComponent?.contentActivityComponentId}`
  const links =
    row.remindType === RemindType.SUPPORT
      ? { link: entryLink, rootLink: entryLink }
      : { link: getContentLink(row), rootLink: getContentLink(row.rootContent) }
  return { ...row, ...links, key: row.remindId }
}

/**
 * A list with one kind of notifications, and the actions that respond to them. The URL contains the kind, e.g.
 * "/remind/comment".
 */
export const remindListModel = Models.createClass({
  kind: declareField<RemindKind>(),
  list: declareField<PageHelper<Remind>>(),
  /**
   * Texts that the user has sent as replies from this page, by the id of the comment or answer that they reply to. The
   * server doesn't include them in the list.
   */
  replies: declareField<Map<number, string>>(),

  initialize() {
    this.replies = new Map()
    this.kind = this.getSegment(1) as RemindKind
    this.list = new PageHelper(
      this,
      LIST_PATHS_BY_KIND[this.kind],
      (answer: PaginatedResponse<RemindRow> | { comment: PaginatedResponse<RemindRow> }) => {
        const { count, data } = 'comment' in answer ? answer.comment : answer
        return { count, data: data.map((row) => ({ ...toRemind(row), ownReply: this.replies.get(row.id) })) }
      },
    )
  },

  showReply(id: number, text: string) {
    this.replies.set(id, text)
    this.list.patchAll((row) => (row.getIn(['id']) === id ? row.setIn(['ownReply'], text) : row))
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
      statePath: ['isThank'],
      waitsForResponse: true,
      send: () => http.post('/content/thank', { contentId: row.get('contentId'), clientId: row.get('sendClientId') }),
    })
  },

  /** Thanks everybody who has rewarded the user in the last three days. */
  async thankAll() {
    if (await withLoading(sendToServer('/content/thankAll'))) message('答谢成功')
  },
})
export type remindListModel = InstanceType<typeof remindListModel>
