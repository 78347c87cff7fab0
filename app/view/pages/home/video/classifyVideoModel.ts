import { createListModel } from '@/core/list/createListModel'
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

/** The list of all collections of baking videos. */
export const classifyVideoModel = createListModel(
  (screen) => new PageHelper(screen, '/collection/getVideoList', _dataFilter),
)
export type classifyVideoModel = InstanceType<typeof classifyVideoModel>
