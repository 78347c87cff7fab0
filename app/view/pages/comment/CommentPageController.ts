import { commentModel, type PendingComment } from '@/components/content/commentModel'
import { Controllers } from '@/core/framework/createClass'
import { CommentPageView } from './CommentPageView'

/** All comments below one piece of content. */
export const CommentPageController = Controllers.createClass({
  models: { commentModel },
  isLoading: true,

  initialize() {
    this.loadView(CommentPageView)
  },

  async onCreate() {
    await this.commentModel.fetch()
    this.isLoading = false
    this.__update()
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
      isLoading: this.isLoading,
      commentData: this.commentModel.get(),
      newComment: this.commentModel.getNewCommentData(),
      contentId: Number(this.commentModel.getSegment(1)),
    }
  },
})
export type CommentPageController = InstanceType<typeof CommentPageController>
