import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { recordIn, toggleRow } from '@/core/list/rows'
import { type Immutable, toImmutable } from '@/core/util/immutable'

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

type ArticleRecord = Immutable<Article & { key: number }>

/** The article that the screen's address names. */
export const articleModel = Models.createClass({
  contentId: '',
  /** Undefined until it has come. */
  article: slot<ArticleRecord | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
  },

  /** Gives the article once it is there. */
  async fetch() {
    const answer = await ask<{ article?: Article }>('/article/get', { contentId: this.contentId })
    this.hasFailed = !answer?.article
    if (answer?.article) this.article = toImmutable({ ...answer.article, key: answer.article.contentId })
    this.change()
    return this.article
  },

  /** Collects the article, or takes that back. */
  async collect() {
    const { article } = this
    if (!article) return
    await toggleRow(recordIn(this, 'article'), article.get('key'), {
      mark: ['visitClient', 'collectNum'],
      send: () => http.post('/article/collect', { contentId: this.contentId }),
    })
  },
})
export type articleModel = InstanceType<typeof articleModel>
