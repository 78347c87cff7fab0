import { type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { type Owner, toggleRow } from '@/core/list/rows'
import type { Collection } from '../recipeTypes'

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
  collection: slot<LoadedRecord<Collection>>(),
  entries: slot<ReturnType<typeof createEntries>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.collection = new LoadedRecord(
      this,
      '/collection/get',
      { contentId: this.contentId },
      (answer: { collection: Collection }) => answer.collection,
    )
    this.entries = createEntries(this, this.contentId)
  },

  fetch() {
    return this.collection.fetch()
  },
  fetchComponent() {
    return this.entries.fetch()
  },

  /** Adds the collection to the user's favourites, or takes it out. */
  collect() {
    return toggleRow(this.collection, this.contentId, {
      mark: ['visitClient', 'collectNum'],
      subject: { contentId: this.contentId },
      send: () => http.post('/collection/collect', { contentId: this.contentId }),
    })
  },

  get() {
    return this.collection.get()
  },
  getComponentData() {
    return this.entries.get()
  },
})
export type collectionModel = InstanceType<typeof collectionModel>
