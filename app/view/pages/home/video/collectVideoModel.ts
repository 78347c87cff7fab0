import type { ContentRow, PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { toVideoRows, type VideoItem } from './videoItem'

interface VideoCollectionResponse {
  collection: { coverTitle: string; component: PaginatedResponse<ContentRow> }
}

/** The videos of a collection, whose id is in the screen's URL. */
export const collectVideoModel = Models.createClass({
  list: declareField<PageHelper<VideoItem>>(),
  /** Title of the collection. Undefined until the first videos are loaded. */
  title: declareField<string | undefined>(),

  initialize() {
    this.list = new PageHelper(
      this,
      `/collection/getComponent?contentId=${this.getSegment(2)}`,
      ({ collection }: VideoCollectionResponse) => {
        this.title = collection.coverTitle
        return toVideoRows(collection.component)
      },
    )
  },

  fetch() {
    return this.list.fetch()
  },
  get() {
    return this.list.get()
  },
  getTitle() {
    return this.title
  },
})
export type collectVideoModel = InstanceType<typeof collectVideoModel>
