import { commentModel, type PendingComment } from '@/components/content/commentModel'
import { Controllers } from '@/core/framework/createClass'
import { CommentPageView } from './CommentPageView'

/** All comments below one piece of content. */
export const CommentPageController = Controllers.createClass({
  models: { commentModel },

  initialize() {
    this.loadView(CommentPageView)
  },

  onCreate() {
    this.commentModel.fetch()
  },

  fetchCommentMore() {
    return this.commentModel.fetchMore()
  },
  setNewCommentData(comment: PendingComment) {
    this.commentModel.setNewCommentData(comment)
  },
  writeComment() {
    return this.commentModel.writeComment()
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
