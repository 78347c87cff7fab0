import { CommentList } from '@/components/content/CommentList'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { toImmutable } from '@/core/util/immutable'
import { CollectVideoCell } from './CollectVideoCell'
import type { VideoController } from './VideoController'
import { VideoInformation } from './VideoInformation'
import { VideoPlayer } from './VideoPlayer'
import { VideoModes } from './videoModel'

export const VideoView = Views.createClass<VideoController>()({
  openComments() {
    this.action('setIndex', VideoModes.COMMENTS)
    this.action('fetch')
  },

  write() {
    this.action('setNewCommentData', toImmutable({ contentId: this.props.data.get('contentId'), text: '' }))
  },

  render() {
    const { data: video, isOnComments } = this.props
    const writeButton = { title: '发表评论', titleStyle: { color: colors.orangeB }, onPress: this.write }
    return (
      <>
        <NavBar title="烘焙视频" left={{ type: 'back' }} right={isOnComments ? writeButton : undefined} />
        <VideoPlayer code={video.get('code')} />
        {isOnComments ? this.renderComments() : this.renderRecommended()}
      </>
    )
  },

  renderRecommended() {
    const { data: video, recommendData, commentData } = this.props
    return (
      <ListView
        {...listProps(recommendData)}
        cell={CollectVideoCell}
        renderHeader={() => (
          <VideoInformation video={video} commentCount={commentData.get('count')} openComments={this.openComments} />
        )}
      />
    )
  },

  renderComments() {
    const { commentData, newComment } = this.props
    return (
      <CommentList
        {...listProps(commentData)}
        newComment={newComment}
        onCommentChange={(comment) => this.action('setNewCommentData', comment)}
        onSend={() => this.action('writeComment')}
      />
    )
  },
})
