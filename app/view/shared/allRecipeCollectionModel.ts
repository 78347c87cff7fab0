import { type ContentRow, createPageMapper } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import { responseCache } from '@/core/util/responseCache'

interface CollectionRow extends ContentRow {
  /** Number of recipes in the collection. */
  totalNum: number
}

export interface RecipeCollection extends CollectionRow {
  key: number
  link: string
}

const COLLECTIONS_PATH = '/recommend/getContent?type=2'

const _dataFilter = createPageMapper(
  (row: CollectionRow): RecipeCollection => ({ ...row, key: row.contentId, link: `/collection/${row.contentId}` }),
)

/** The recommended recipe collections. They're cached, so that the next start of the app can show them immediately. */
export const allRecipeCollectionModel = Models.createClass({
  list: declareField<PageHelper<RecipeCollection>>(),
  restored: declareField<Promise<void>>(),

  initialize() {
    this.list = new PageHelper(this, COLLECTIONS_PATH, _dataFilter)
    this.restored = this.restore()
  },

  async restore() {
    const stored = await responseCache.get<{ data: RecipeCollection[]; hasMore: boolean; count: number }>(
      COLLECTIONS_PATH,
    )
    if (stored) this.list.set(toImmutable(stored))
    this.change()
  },

  async fetch() {
    await this.restored
    if (await this.list.fetch()) responseCache.set(COLLECTIONS_PATH, this.list.get())
  },

  getData() {
    return this.list.get()
  },
})
export type allRecipeCollectionModel = InstanceType<typeof allRecipeCollectionModel>
