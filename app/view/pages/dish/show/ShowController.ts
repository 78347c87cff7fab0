import { commentingMixin } from '@/components/content/commentingMixin'
import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { tipCountModel } from '@/components/content/tipCountModel'
import { Controllers, declareField } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { throttle } from '@/core/util/throttle'
import { remindModel } from '@/view/shared/remindModel'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { FeedTabIndex } from './FeedTabIndex'
import { recommendDishModel } from './recommendDishModel'
import { ShowView } from './ShowView'
import { showRecipeModel } from './showRecipeModel'

/**
 * Minimum time between two automatic refreshes, in ms. Without it, the feed would reload each time the user returns
 * from a post.
 */
const MIN_REFRESH_INTERVAL_MS = 5000

/** Screen with the community feed. It's one of the app's tabs, and can also be opened as a separate screen. */
export const ShowController = Controllers.createClass({
  uses: [commentingMixin],
  models: { recommendDishModel, showRecipeModel, remindModel, tipCountModel, universityDishModel, commentModel },
  passes: { tipCountModel: ['hideTip'] },
  feedActions: declareField<FeedCellActions>(),
  refreshThrottled: declareField<() => void>(),

  initialize() {
    this.loadView(ShowView)
    this.feedActions = {
      ...this.recommendDishModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
    this.refreshThrottled = throttle(() => this.refresh(), MIN_REFRESH_INTERVAL_MS)
  },

  onShow() {
    this.refreshThrottled()
  },

  refresh() {
    const { selectedIndex } = this.recommendDishModel
    // If the session expires while the tab of followed users is selected, the user may return as a guest. Guests can't
    // follow anyone, so select another tab.
    const requiresLogin = selectedIndex === FeedTabIndex.FOLLOWED && !loginState.getClientId()
    this.remindModel.fetchRemindCount()
    return this.fetch(requiresLogin ? FeedTabIndex.HOMEWORK : selectedIndex)
  },
  fetchMissingHeaderData() {
    const { showRecipeModel, universityDishModel } = this
    if (!showRecipeModel.hasLoadedCategories) showRecipeModel.fetchCategory()
    if (universityDishModel.get('allNew').get('data').isEmpty()) universityDishModel.fetch('allNew')
  },

  async fetch(index: number) {
    this.fetchMissingHeaderData()
    await this.recommendDishModel.fetch(index)
    const hasNoFollowedPosts = index === FeedTabIndex.FOLLOWED && this.recommendDishModel.isSelectedTabEmpty()
    if (hasNoFollowedPosts && this.showRecipeModel.getRandExpert().isEmpty()) this.showRecipeModel.fetchRandExpertNum()
  },
  /**
   * Follows a suggested expert, then reloads the feed, which now shows the expert's posts instead of the suggestions.
   */
  async followExpert(clientId: number) {
    if (await this.showRecipeModel.follow(clientId)) await this.fetch(this.recommendDishModel.selectedIndex)
  },

  render() {
    return {
      isHome: this.recommendDishModel.getSegment(1) !== 'recipe',
      tagData: this.recommendDishModel.getTag(),
      selectedIndex: this.recommendDishModel.selectedIndex,
      recipes: this.recommendDishModel.get(),
      categorys: this.showRecipeModel.getCategory(),
      isHeaderReady: this.showRecipeModel.areCategoriesReady,
      experts: this.showRecipeModel.getRandExpert(),
      remindCount: this.remindModel.getRemindCount(),
      allNewCourseDishsData: this.universityDishModel.get('allNew'),
      addTipHidden: this.tipCountModel.isTipHidden,
      newComment: this.commentModel.getNewCommentData(),
      feedActions: this.feedActions,
    }
  },
})
export type ShowController = InstanceType<typeof ShowController>
