import { type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { type Rows, recordIn, toggleRow } from '@/core/list/rows'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { Collection } from '../recipeTypes'

type ShownCollection = Immutable<Partial<Collection> & Pick<Collection, 'visitClient'> & { key: string }>

const createEntries = (owner: Owner, contentId: string) =>
  new PageHelper(
    owner,
    `/collection/getComponent?contentId=${contentId}`,
    ({ collection: { component } }: { collection: { component: Page<ContentRow> } }) => ({
      count: component.count,
      data: component.data.map((entry) => toContentItem(entry)),
    }),
  )

/** The recipe collection that the screen's address names, as everybody sees it. */
export const collectionModel = Models.createClass({
  contentId: '',
  /** It has no id before it has been fetched. */
  collection: toImmutable({ key: '', visitClient: { collectNum: 0 } }) as ShownCollection,
  /** The collection as the only row of a list. */
  self: slot<Rows<ShownCollection>>(),
  entries: slot<ReturnType<typeof createEntries>>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.entries = createEntries(this, this.contentId)
    this.self = recordIn(this, 'collection')
  },

  async fetch() {
    const answer = await ask<{ collection: Collection }>('/collection/get', { contentId: this.contentId })
    this.hasFailed = !answer
    if (answer) this.collection = toImmutable({ ...answer.collection, key: this.contentId })
    this.change()
  },

  fetchComponent() {
    return this.entries.fetch()
  },
  fetchComponentMore() {
    return this.entries.fetchNext()
  },

  /** Adds the collection to the user's favourites, or takes it out. */
  collect() {
    return toggleRow(this.self, this.contentId, {
      mark: ['visitClient', 'collectNum'],
      send: () => http.post('/collection/collect', { contentId: this.contentId }),
    })
  },

  get() {
    return this.collection
  },
  getComponentData() {
    return this.entries.get()
  },
})
export type collectionModel = InstanceType<typeof collectionModel>
