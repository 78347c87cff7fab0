import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { PageHelper } from '@/core/list/PageHelper'
import { type Immutable, rec } from '@/core/util/immutable'
import type { VideoDetail } from '../homeTypes'
import { toVideoPage, type VideoItem } from './videoItem'

/** What stands below the player. */
export const VideoModes = { RECOMMENDED: 0, COMMENTS: 1 }

/** The video that the screen's address names, and others like it. */
export const videoModel = Models.createClass({
  contentId: '',
  /** It has no id before it has been fetched. */
  video: rec({}) as Immutable<Partial<VideoDetail>>,
  /** The last load of the video was refused or never answered. */
  hasFailed: false,
  recommended: slot<PageHelper<VideoItem>>(),
  index: VideoModes.RECOMMENDED,

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.recommended = new PageHelper(this, `/video/recommend?contentId=${this.contentId}`, toVideoPage)
  },

  async fetch() {
    const video = await ask<VideoDetail>('/video/get', { contentId: this.contentId })
    this.hasFailed = !video
    if (video) this.video = rec(video)
    this.change()
  },

  fetchRecommend() {
    return this.recommended.fetch()
  },
  fetchMoreRecommend() {
    return this.recommended.fetchNext()
  },

  setIndex(index: number) {
    this.index = index
    this.change()
  },

  get() {
    return this.video
  },
  getRecommendData() {
    return this.recommended.get()
  },
  getIndex() {
    return this.index
  },
})
export type videoModel = InstanceType<typeof videoModel>
