import type { ContentRow, Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { toVideoPage, type VideoItem } from './videoItem'

interface ComponentAnswer {
  collection: { coverTitle: string; component: Page<ContentRow> }
}

/** The videos of the collection that the screen's address names. */
export const collectVideoModel = Models.createClass({
  list: slot<PageHelper<VideoItem>>(),
  /** Comes with the first videos. */
  title: slot<string | undefined>(),

  initialize() {
    this.list = new PageHelper(
      this,
      `/collection/getComponent?contentId=${this.getSegment(2)}`,
      ({ collection }: ComponentAnswer) => {
        this.title = collection.coverTitle
        return toVideoPage(collection.component)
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
