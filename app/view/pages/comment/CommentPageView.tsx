import { CommentList } from '@/components/content/CommentList'
import { listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { toImmutable } from '@/core/util/immutable'
import type { CommentPageController } from './CommentPageController'

export const CommentPageView = Views.createClass<CommentPageController>()({
  render() {
    const { commentData, newComment, contentId } = this.props
    const write = () => this.action('setNewCommentData', toImmutable({ contentId, text: '' }))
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
          onCommentChange={(comment) => this.action('setNewCommentData', comment)}
          onSend={() => this.action('writeComment')}
        />
      </>
    )
  },
})
