import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import type { VideoDetail } from '../homeTypes'
import { toVideoPage, type VideoItem } from './videoItem'

/** What stands below the player. */
export const VideoModes = { RECOMMENDED: 0, COMMENTS: 1 }

/** The video that the screen's address names, and others like it. */
export const videoModel = Models.createClass({
  video: slot<LoadedRecord<VideoDetail>>(),
  recommended: slot<PageHelper<VideoItem>>(),
  index: VideoModes.RECOMMENDED,

  initialize() {
    const contentId = this.getSegment(1)
    this.video = new LoadedRecord(this, '/video/get', { contentId })
    this.recommended = new PageHelper(this, `/video/recommend?contentId=${contentId}`, toVideoPage)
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
