import type { ControllerMembers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import type { commentModel, NewComment, PendingComment } from './commentModel'

interface Commenter extends Pick<ControllerMembers, 'isOnTop'> {
  commentModel: commentModel
  commentLink: string
}

/**
 * The actions of a controller whose screen lets users comment on the posts of a list: `uses: [writesComments]`, with
 * `commentModel` among its models. A comment that has been sent opens the post at its comments.
 */
export const writesComments = {
  /** Leads to the comments of the post. Empty once the user has given his up. */
  commentLink: '',

  /** `onClickReply` of the posts. */
  beginComment(this: Commenter, comment: NewComment, link: string) {
    page.checkLogin(() => {
      this.commentLink = link
      this.commentModel.setNewCommentData({ ...comment, rootId: comment.contentId })
    })
  },
  setNewCommentData(this: Commenter, comment: PendingComment) {
    if (!comment.get('contentId')) this.commentLink = ''
    this.commentModel.setNewCommentData(comment)
  },
  async writeComment(this: Commenter) {
    const link = this.commentLink
    const isSent = await this.commentModel.comment()
    if (isSent && link && link === this.commentLink && this.isOnTop()) page.go(link)
    return isSent
  },
}
