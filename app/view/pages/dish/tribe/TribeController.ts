import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { writesComments } from '@/components/content/writesComments'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { TribeScreen } from './TribeScreen'
import { type TribeSort, type TribeTab, tribeModel } from './tribeModel'

/** A tribe of the community: its works, recipes, videos, people and articles. */
export const TribeController = Controllers.createClass({
  uses: [writesComments],
  models: { tribeModel, commentModel },
  passes: { tribeModel: ['fetch', 'followCommunity'] },
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.loadView(whenLoaded(TribeScreen, ({ tribeData }) => tribeData.get('tribeId')))
    this.feedActions = {
      ...this.tribeModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
  },

  onShow() {
    this.fetch()
  },
  onDestroy() {
    this.tribeModel.close()
  },

  setType(type: TribeTab, sort: TribeSort) {
    this.tribeModel.setType(type, sort)
    this.tribeModel.fetchContent()
  },
  async addNewRecipe() {
    if (page.checkLogin()) await withLoading(this.tribeModel.addNewRecipe())
  },

  render() {
    const { tribe, follow, talent, type, sort } = this.tribeModel
    return {
      type,
      sort,
      tribeData: tribe.get(),
      loading: { ...tribe.loading, onRetry: () => this.fetch() },
      isFollow: follow.get().get('isFollow'),
      talentData: talent.get(),
      talentLoading: talent.loading,
      contentData: this.tribeModel.getContentData(),
      feedActions: this.feedActions,
      newComment: this.commentModel.getNewCommentData(),
    }
  },
})
export type TribeController = InstanceType<typeof TribeController>
