import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toggleRow } from '@/core/list/rows'

export interface Article {
  contentId: number
  title: string
  /** The title on the page itself. */
  coverTitle: string
  coverSummary: string
  coverImage?: string
  /** For sharing. */
  image: string
  /** The author; "" for those of the editors. */
  clientName?: string
  createTime?: string
  /** HTML. */
  content: string
  visitClient?: { collectNum: number }
}

/** The article that the screen's address names. */
export const articleModel = Models.createClass({
  contentId: '',
  article: slot<LoadedRecord<Article>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.article = new LoadedRecord(
      this,
      '/article/get',
      { contentId: this.contentId },
      (answer: { article?: Article }) => answer.article,
    )
  },

  /** Collects the article, or takes that back. */
  collect() {
    const { contentId } = this
    return toggleRow(this.article, contentId, {
      mark: ['visitClient', 'collectNum'],
      subject: { contentId },
      send: () => http.post('/article/collect', { contentId }),
    })
  },
})
export type articleModel = InstanceType<typeof articleModel>
