import { commentModel, type NewComment } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { TribeView } from './TribeView'
import { type TribeSort, type TribeTab, tribeModel } from './tribeModel'

/** A tribe of the community: its works, recipes, videos, people and articles. */
export const TribeController = Controllers.createClass({
  /** The comments are those that the user writes on the posts. */
  models: { tribeModel, commentModel },
  feedActions: slot<FeedCellActions>(),
  /** Leads to the comments of the post that the user comments on. */
  commentLink: '',

  initialize() {
    this.loadView(TribeView)
    this.feedActions = {
      ...this.tribeModel.feedActions,
      onClickReply: (comment, link) => void page.checkLogin(() => this.beginComment(comment, link)),
    }
  },

  onCreate() {
    this.tribeModel.fetch()
    this.tribeModel.fetchContent()
    this.tribeModel.checkIsFollow()
  },
  onResume() {
    this.onCreate()
  },

  fetch() {
    return this.tribeModel.fetch()
  },
  fetchContent() {
    return this.tribeModel.fetchContent()
  },
  fetchMore() {
    return this.tribeModel.fetchContentMore()
  },
  setType(type: TribeTab, sort: TribeSort) {
    this.tribeModel.setType(type, sort)
    this.fetchContent()
  },
  follow() {
    return this.tribeModel.followCommunity()
  },
  addNewRecipe() {
    return this.tribeModel.addNewRecipe()
  },

  beginComment(comment: NewComment, link: string) {
    this.commentLink = link
    this.commentModel.setNewCommentData(comment)
  },
  setNewCommentData(comment: Parameters<commentModel['setNewCommentData']>[0]) {
    this.commentModel.setNewCommentData(comment)
  },
  async writeComment() {
    const isSent = await this.commentModel.comment()
    if (isSent && this.isOnTop()) page.go(this.commentLink)
    return isSent
  },

  render() {
    const { tribeData, hasFailed, isFollow, type, sort, talentData, hasTalentFailed } = this.tribeModel
    return {
      ...{ tribeData, hasFailed, isFollow, type, sort, talentData, hasTalentFailed },
      contentData: this.tribeModel.getContentData(),
      feedActions: this.feedActions,
      newComment: this.commentModel.getNewCommentData(),
    }
  },
})
export type TribeController = InstanceType<typeof TribeController>
