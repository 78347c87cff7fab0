import {
  type ContentItem,
  type ContentRow,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'

/** A row in a list of questions: either a question, or an answer with the title of its question. */
interface QuestionListItem extends ContentRow {
  /** Id of the author if `clientId` is missing. */
  contentClientId?: number
  /** Id of this list entry, used as the row's React key. If it's missing, `contentId` is used instead. */
  contentQuestionAnswerTimelineId?: number
}

function toItem(row: QuestionListItem): ContentItem {
  const clientId = row.clientId ?? row.contentClientId
  const item = toContentItem(row, row.contentQuestionAnswerTimelineId || row.contentId)
  return { ...item, clientId, link: withQuery(item.link, { clientId }) }
}

const createQuestionList = (owner: ListOwner, path: string) =>
  new PageHelper(owner, path, ({ content }: { content: PaginatedResponse<QuestionListItem> }) => ({
    data: content.data.map(toItem),
    count: content.count,
  }))

export const questionAndAnswerModel = Models.createClass({
  lists: declareField<ReturnType<typeof createQuestionList>[]>(),
  index: 0,

  initialize() {
    const paths = ['/question/getUnAnswer', '/question/getNew', '/question/getHot']
    this.lists = paths.map((path) => createQuestionList(this, path))
  },

  fetch(index: number) {
    this.index = index
    this.change()
    return this.lists[index].fetch()
  },
})
export type questionAndAnswerModel = InstanceType<typeof questionAndAnswerModel>
