import { commentModel } from '@/components/content/commentModel'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { VideoView } from './VideoView'
import { VideoPageSectionIndex, videoModel } from './videoModel'

/** The page of a baking video. Below the player, it shows either similar videos or the comments. */
export const VideoController = Controllers.createClass({
  models: { videoModel, commentModel },
  passes: { videoModel: ['setIndex'], commentModel: ['fetch', 'setNewCommentData', 'writeComment'] },

  initialize() {
    this.loadView(withLoadingPage(VideoView, ({ data }) => data.has('contentId'), '烘焙视频'))
  },

  onShow() {
    this.videoModel.fetch()
    if (!this.isOnComments()) this.videoModel.fetchRecommend()
    // Load the comments even if they aren't shown: the button that opens them displays their number.
    this.commentModel.fetch()
  },

  isOnComments() {
    return this.videoModel.getIndex() === VideoPageSectionIndex.COMMENTS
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
