import { CommentList } from '@/components/content/CommentList'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { toImmutable } from '@/core/util/immutable'
import { CollectVideoCell } from './CollectVideoCell'
import type { VideoController } from './VideoController'
import { VideoInformation } from './VideoInformation'
import { VideoPlayer } from './VideoPlayer'
import { VideoPageSectionIndex } from './videoModel'

export function VideoView({
  data: video,
  isOnComments,
  recommendData,
  commentData,
  newComment,
  action,
}: PageProps<VideoController>) {
  const openComments = () => {
    action('setIndex', VideoPageSectionIndex.COMMENTS)
    action('fetch')
  }
  const writeButton = {
    title: '发表评论',
    titleStyle: { color: colors.orangeB },
    onPress: () => action('setNewCommentData', toImmutable({ contentId: video.get('contentId'), text: '' })),
  }
  return (
    <>
      <NavBar title="烘焙视频" left={{ type: 'back' }} right={isOnComments ? writeButton : undefined} />
      <VideoPlayer code={video.get('code')} />
      {isOnComments ? (
        <CommentList
          {...getListProps(commentData)}
          newComment={newComment}
          onCommentChange={(comment) => action('setNewCommentData', comment)}
          onSend={() => action('writeComment')}
        />
      ) : (
        <ListView
          {...getListProps(recommendData)}
          cell={CollectVideoCell}
          renderHeader={() => (
            <VideoInformation video={video} commentCount={commentData.get('count')} openComments={openComments} />
          )}
        />
      )}
    </>
  )
}
