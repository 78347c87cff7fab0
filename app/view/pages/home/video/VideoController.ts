import { commentModel } from '@/components/content/commentModel'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { VideoView } from './VideoView'
import { VideoModes, videoModel } from './videoModel'

/** A baking video, with others like it or its comments below. */
export const VideoController = Controllers.createClass({
  models: { videoModel, commentModel },
  passes: { videoModel: ['setIndex'], commentModel: ['setNewCommentData', 'writeComment'] },

  initialize() {
    this.loadView(whenLoaded(VideoView, ({ data }) => data.has('contentId'), '烘焙视频'))
  },

  onCreate() {
    // Their number stands on the button that leads to them.
    this.commentModel.fetch()
  },
  onShow() {
    this.fetch()
    this.videoModel.fetch()
  },

  isOnComments() {
    return this.videoModel.getIndex() === VideoModes.COMMENTS
  },

  /** Loads what stands below the player again. */
  fetch() {
    return this.isOnComments() ? this.commentModel.fetch() : this.videoModel.fetchRecommend()
  },

  render() {
    const { videoModel, commentModel } = this
    return {
      isOnComments: this.isOnComments(),
      data: videoModel.get(),
      loading: videoModel.video.loading,
      recommendData: videoModel.getRecommendData(),
      commentData: commentModel.get(),
      newComment: commentModel.getNewCommentData(),
    }
  },
})
export type VideoController = InstanceType<typeof VideoController>
