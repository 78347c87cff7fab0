import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { tipCountModel } from '@/components/content/tipCountModel'
import { writesComments } from '@/components/content/writesComments'
import { Controllers, slot } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { throttle } from '@/core/util/throttle'
import { remindModel } from '@/view/shared/remindModel'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { recommendDishModel } from './recommendDishModel'
import { ShowView } from './ShowView'
import { showRecipeModel } from './showRecipeModel'
import { showTabs } from './showTabs'

/** Who looks into one post after another doesn't load the feed each time. */
const REFRESH_TIME = 5000

/** What the community bakes: the third tab, and the same as a page of its own. */
export const ShowController = Controllers.createClass({
  uses: [writesComments],
  models: { recommendDishModel, showRecipeModel, remindModel, tipCountModel, universityDishModel, commentModel },
  passes: { tipCountModel: ['hideTip'] },
  feedActions: slot<FeedCellActions>(),
  refreshSometimes: slot<() => void>(),

  initialize() {
    this.loadView(ShowView)
    this.feedActions = {
      ...this.recommendDishModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
    this.refreshSometimes = throttle(() => this.refresh(), REFRESH_TIME)
  },

  onShow() {
    this.refreshSometimes()
  },

  refresh() {
    const { selectedIndex } = this.recommendDishModel
    // Whose session has expired on the tab of the followed may come back as a guest, who follows nobody.
    const isForMembers = selectedIndex === showTabs.FOLLOWED && !loginState.getClientId()
    this.fetch(isForMembers ? showTabs.HOMEWORK : selectedIndex)
    this.remindModel.fetchRemindCount()
  },
  /** What stands around the feed is asked for until it has come. */
  fetchSurroundings() {
    const { showRecipeModel, universityDishModel } = this
    if (!showRecipeModel.isFresh) showRecipeModel.fetchCategory()
    if (universityDishModel.get('allNew').get('data').isEmpty()) universityDishModel.fetch('allNew')
  },

  async fetch(index: number) {
    this.fetchSurroundings()
    await this.recommendDishModel.fetch(index)
    const isLonely = index === showTabs.FOLLOWED && this.recommendDishModel.hasNothing()
    if (isLonely && this.showRecipeModel.getRandExpert().isEmpty()) this.showRecipeModel.fetchRandExpertNum()
  },
  /** What the expert posts takes the place of the experts. */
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
      isAboveKnown: this.showRecipeModel.isKnown,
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
