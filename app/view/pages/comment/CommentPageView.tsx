import { CommentList } from '@/components/content/CommentList'
import { listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { toImmutable } from '@/core/util/immutable'
import type { CommentPageController } from './CommentPageController'

export function CommentPageView({ commentData, newComment, contentId, action }: PageProps<CommentPageController>) {
  const write = () => action('setNewCommentData', toImmutable({ contentId, text: '' }))
  return (
    <>
      <NavBar
        title="评论"
        left={{ type: 'back' }}
        right={{ title: '发表评论', titleStyle: { color: colors.orangeB }, onPress: write }}
      />
      <CommentList
        {...listProps(commentData)}
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </>
  )
}
