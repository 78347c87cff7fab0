import { commentModel } from '@/components/content/commentModel'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { VideoView } from './VideoView'
import { VideoModes, videoModel } from './videoModel'

/** A baking video, with others like it or its comments below. */
export const VideoController = Controllers.createClass({
  models: { videoModel, commentModel },
  passes: { videoModel: ['setIndex'], commentModel: ['fetch', 'setNewCommentData', 'writeComment'] },

  initialize() {
    this.loadView(whenLoaded(VideoView, ({ data }) => data.has('contentId'), '烘焙视频'))
  },

  onShow() {
    this.videoModel.fetch()
    if (!this.isOnComments()) this.videoModel.fetchRecommend()
    // Their number stands on the button that leads to them.
    this.commentModel.fetch()
  },

  isOnComments() {
    return this.videoModel.getIndex() === VideoModes.COMMENTS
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
