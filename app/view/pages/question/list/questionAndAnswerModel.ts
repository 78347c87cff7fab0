import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'

/** A question, or an answer below its question. */
interface QuestionListItem extends ContentRow {
  /** Stands in for a missing `clientId`. */
  contentClientId?: number
  /** Of the entry: an answer and its question can both be in a list. */
  contentQuestionAnswerTimelineId?: number
}

function toItem(row: QuestionListItem): ContentItem {
  const clientId = row.clientId ?? row.contentClientId
  const item = toContentItem(row, row.contentQuestionAnswerTimelineId || row.contentId)
  return { ...item, clientId, link: withQuery(item.link, { clientId }) }
}

const listOf = (owner: Owner, path: string) =>
  new PageHelper(owner, path, ({ content }: { content: Page<QuestionListItem> }) => ({
    data: content.data.map(toItem),
    count: content.count,
  }))

/** What people ask: the unanswered questions, the newest and the most popular ones. */
export const questionAndAnswerModel = Models.createClass({
  lists: slot<ReturnType<typeof listOf>[]>(),
  index: 0,

  initialize() {
    const paths = ['/question/getUnAnswer', '/question/getNew', '/question/getHot']
    this.lists = paths.map((path) => listOf(this, path))
  },

  /** Selects a list and loads it. */
  fetch(index: number) {
    this.index = index
    this.change()
    return this.lists[index].fetch()
  },
})
export type questionAndAnswerModel = InstanceType<typeof questionAndAnswerModel>
