import { type ContentRow, pageOf } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { answerCache } from '@/core/util/answerCache'
import { toImmutable } from '@/core/util/immutable'

/** A recommended recipe collection. */
interface CollectionRow extends ContentRow {
  /** The number of recipes in it. */
  totalNum: number
}

export interface CollectionItem extends CollectionRow {
  key: number
  link: string
}

const PATH = '/recommend/getContent?type=2'

const _dataFilter = pageOf(
  (row: CollectionRow): CollectionItem => ({ ...row, key: row.contentId, link: `/collection/${row.contentId}` }),
)

/** The recommended recipe collections. The next start shows the last ones at once. */
export const allRecipeCollectionModel = Models.createClass({
  list: slot<PageHelper<CollectionItem>>(),
  restored: slot<Promise<void>>(),

  initialize() {
    this.list = new PageHelper(this, PATH, _dataFilter)
    this.restored = this.restore()
  },

  async restore() {
    const stored = await answerCache.get<{ data: CollectionItem[]; hasMore: boolean; count: number }>(PATH)
    if (stored) this.list.set(toImmutable(stored))
    this.change()
  },

  async fetch() {
    await this.restored
    if (await this.list.fetch()) answerCache.set(PATH, this.list.get())
  },

  getData() {
    return this.list.get()
  },
})
export type allRecipeCollectionModel = InstanceType<typeof allRecipeCollectionModel>
