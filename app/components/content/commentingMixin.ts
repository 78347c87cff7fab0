import type { BaseController } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import type { CommentDraft, commentModel, NewComment } from './commentModel'

interface CommentingController extends Pick<BaseController, 'isOnTop'> {
  commentModel: commentModel
  commentLink: string
}

/**
 * Mixin for controllers of screens where users can comment on the posts in a list. After a comment is sent, the post's
 * page opens at its comments. Add it to the controller with `uses: [commentingMixin]`; the controller also needs a
 * `commentModel`.
 */
export const commentingMixin = {
  /** Link to the comments of the post that the user is commenting on. Empty after the user has closed the input. */
  commentLink: '',

  /** Opens the input for a comment. To be passed to the posts as `onClickReply`. */
  beginComment(this: CommentingController, comment: NewComment, link: string) {
    page.checkLogin(() => {
      this.commentLink = link
      this.commentModel.setNewCommentData({ ...comment, rootId: comment.contentId })
    })
  },
  setNewCommentData(this: CommentingController, comment: CommentDraft) {
    if (!comment.get('contentId')) this.commentLink = ''
    this.commentModel.setNewCommentData(comment)
  },
  async writeComment(this: CommentingController) {
    const link = this.commentLink
    const isSent = await this.commentModel.comment()
    if (isSent && link && link === this.commentLink && this.isOnTop()) page.go(link)
    return isSent
  },
}
