import { commentModel } from '@/components/content/commentModel'
import { Controllers } from '@/core/framework/createClass'
import { CommentPageView } from './CommentPageView'

/**
 * The page with all comments on a piece of content, such as a recipe or a post. The content's id is in the page's URL.
 */
export const CommentPageController = Controllers.createClass({
  models: { commentModel },
  passes: { commentModel: ['setNewCommentData', 'writeComment'] },

  initialize() {
    this.loadView(CommentPageView)
  },

  onShow() {
    this.commentModel.fetch()
  },

  render() {
    return {
      commentData: this.commentModel.get(),
      newComment: this.commentModel.getNewCommentData(),
      contentId: Number(this.commentModel.getSegment(1)),
    }
  },
})
export type CommentPageController = InstanceType<typeof CommentPageController>
