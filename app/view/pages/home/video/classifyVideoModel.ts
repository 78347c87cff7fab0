import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { VideoCollection } from '../homeTypes'

const _dataFilter = ({ collections, count }: { collections: VideoCollection[]; count: number }) => ({
  count,
  data: collections.map(({ component, ...collection }) => ({
    ...collection,
    key: collection.contentCollectionId,
    link: `/collect/video/${collection.contentId}`,
    videos: component.data.map((video) => ({
      ...video,
      key: video.contentCollectionComponentId,
      link: `/video/${video.childContentId}`,
    })),
  })),
})

export type VideoCollectionRow = Immutable<ReturnType<typeof _dataFilter>['data'][number]>

/** The collections of baking videos. */
export const classifyVideoModel = Models.createClass({
  list: slot<PageHelper<ReturnType<typeof _dataFilter>['data'][number]>>(),

  initialize() {
    this.list = new PageHelper('/collection/getVideoList', _dataFilter)
  },

  fetch() {
    return this.list.fetch(() => this.change())
  },
  fetchMore() {
    return this.list.fetchNext(() => this.change())
  },
  get() {
    return this.list.get()
  },
})
export type classifyVideoModel = InstanceType<typeof classifyVideoModel>
