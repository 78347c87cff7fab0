import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toggleRow } from '@/core/list/rows'

export interface Article {
  contentId: number
  title: string
  /** Title shown on the page. `title` is for sharing. */
  coverTitle: string
  coverSummary: string
  coverImage?: string
  /** URL of the picture for sharing. */
  image: string
  /** Name of the author. If it's empty, the page shows only the date. */
  clientName?: string
  createTime?: string
  /** The text as HTML. */
  content: string
  /** `collectNum` is 1 if the article is in the user's favorites, otherwise 0. */
  visitClient?: { collectNum: number }
}

/** The article whose id is in the page's URL. */
export const articleModel = Models.createClass({
  contentId: '',
  article: declareField<LoadedRecord<Article>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.article = new LoadedRecord(
      this,
      '/article/get',
      { contentId: this.contentId },
      (response: { article?: Article }) => response.article,
    )
  },

  /** Adds the article to the user's favorites, or removes it. */
  collect() {
    const { contentId } = this
    return toggleRow(this.article, contentId, {
      statePath: ['visitClient', 'collectNum'],
      subject: { contentId },
      send: () => http.post('/article/collect', { contentId }),
    })
  },
})
export type articleModel = InstanceType<typeof articleModel>
