import { commentingMixin } from '@/components/content/commentingMixin'
import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers, declareField } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { TribeScreen } from './TribeScreen'
import { type TribeSort, type TribeTab, tribeModel } from './tribeModel'

/** Screen of a tribe, a group of users in the community: its dishes, recipes, videos, articles and top contributors. */
export const TribeController = Controllers.createClass({
  uses: [commentingMixin],
  models: { tribeModel, commentModel },
  passes: { tribeModel: ['fetch', 'followCommunity'] },
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.loadView(withLoadingPage(TribeScreen, ({ tribeData }) => tribeData.get('tribeId')))
    this.feedActions = {
      ...this.tribeModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
  },

  onShow() {
    this.fetch()
  },
  onDestroy() {
    this.tribeModel.deleteUnusedRecipe()
  },

  setType(type: TribeTab, sort: TribeSort) {
    this.tribeModel.setType(type, sort)
    this.tribeModel.fetchContent()
  },
  async addNewRecipe() {
    if (page.checkLogin()) await withLoading(this.tribeModel.addNewRecipe())
  },

  render() {
    const { tribe, followState, talent, type, sort } = this.tribeModel
    return {
      type,
      sort,
      tribeData: tribe.get(),
      loading: { ...tribe.loading, onRetry: () => this.fetch() },
      isFollow: followState.get().get('isFollow'),
      talentData: talent.get(),
      talentLoading: talent.loading,
      contentData: this.tribeModel.getContentData(),
      feedActions: this.feedActions,
      newComment: this.commentModel.getNewCommentData(),
    }
  },
})
export type TribeController = InstanceType<typeof TribeController>
