import { CommentList } from '@/components/content/CommentList'
import { getListProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { toImmutable } from '@/core/util/immutable'
import type { CommentPageController } from './CommentPageController'

export function CommentPageView({ commentData, newComment, contentId, action }: PageProps<CommentPageController>) {
  const startComment = () => action('setNewCommentData', toImmutable({ contentId, text: '' }))
  return (
    <>
      <NavBar
        title="评论"
        left={{ type: 'back' }}
        right={{ title: '发表评论', titleStyle: { color: colors.orangeB }, onPress: startComment }}
      />
      <CommentList
        {...getListProps(commentData)}
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </>
  )
}
