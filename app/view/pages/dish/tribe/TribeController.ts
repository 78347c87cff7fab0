import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { writesComments } from '@/components/content/writesComments'
import { withLoading } from '@/core/dialog/loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { TribeView } from './TribeView'
import { type TribeSort, type TribeTab, tribeModel } from './tribeModel'

/** A tribe of the community: its works, recipes, videos, people and articles. */
export const TribeController = Controllers.createClass({
  ...writesComments,
  models: { tribeModel, commentModel },
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.loadView(TribeView)
    this.feedActions = {
      ...this.tribeModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
  },

  onCreate() {
    this.refresh()
  },
  onResume() {
    this.refresh()
  },

  refresh() {
    const { tribeModel } = this
    return Promise.all([tribeModel.fetch(), tribeModel.fetchContent(), tribeModel.checkIsFollow()])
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
  async addNewRecipe() {
    if (page.checkLogin()) await withLoading(this.tribeModel.addNewRecipe())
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
