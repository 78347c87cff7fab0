import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import type { VideoDetail } from '../homeTypes'
import { toVideoRows, type VideoItem } from './videoItem'

/** Values of `videoModel.index`: what the page shows below the player. */
export const VideoPageSectionIndex = { RECOMMENDED: 0, COMMENTS: 1 }

/** Loads the video whose id is in the screen's URL, and similar videos. */
export const videoModel = Models.createClass({
  video: declareField<LoadedRecord<VideoDetail>>(),
  recommended: declareField<PageHelper<VideoItem>>(),
  index: VideoPageSectionIndex.RECOMMENDED,

  initialize() {
    const contentId = this.getSegment(1)
    this.video = new LoadedRecord(this, '/video/get', { contentId })
    this.recommended = new PageHelper(this, `/video/recommend?contentId=${contentId}`, toVideoRows)
  },

  fetch() {
    return this.video.fetch()
  },
  fetchRecommend() {
    return this.recommended.fetch()
  },

  setIndex(index: number) {
    this.index = index
    this.change()
  },

  get() {
    return this.video.get()
  },
  getRecommendData() {
    return this.recommended.get()
  },
  getIndex() {
    return this.index
  },
})
export type videoModel = InstanceType<typeof videoModel>
