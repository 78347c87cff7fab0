import { type ContentRow, type PaginatedResponse, toContentItem } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { type ListOwner, toggleRow } from '@/core/list/rows'
import type { Collection } from '../recipeTypes'

const createEntryList = (owner: ListOwner, contentId: string) =>
  new PageHelper(
    owner,
    `/collection/getComponent?contentId=${contentId}`,
    ({ collection: { component } }: { collection: { component: PaginatedResponse<ContentRow> } }) => ({
      count: component.count,
      data: component.data.map((entry) => toContentItem(entry)),
    }),
  )

export const collectionModel = Models.createClass({
  contentId: '',
  collection: declareField<LoadedRecord<Collection>>(),
  entries: declareField<ReturnType<typeof createEntryList>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.collection = new LoadedRecord(
      this,
      '/collection/get',
      { contentId: this.contentId },
      (answer: { collection: Collection }) => answer.collection,
    )
    this.entries = createEntryList(this, this.contentId)
  },

  fetch() {
    return this.collection.fetch()
  },
  fetchComponent() {
    return this.entries.fetch()
  },

  /** Adds the collection to the user's favorites, or removes it. */
  collect() {
    return toggleRow(this.collection, this.contentId, {
      statePath: ['visitClient', 'collectNum'],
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
