import { commentModel } from '@/components/content/commentModel'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { tipCountModel } from '@/components/content/tipCountModel'
import { writesComments } from '@/components/content/writesComments'
import { Controllers, slot } from '@/core/framework/createClass'
import { onUserLeave } from '@/core/session/userState'
import { throttle } from '@/core/util/throttle'
import { remindModel } from '@/view/shared/remindModel'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { recommendDishModel } from './recommendDishModel'
import { ShowView } from './ShowView'
import { showRecipeModel } from './showRecipeModel'

/** Who looks into one post after another doesn't load the feed each time. */
const REFRESH_TIME = 5000

/** What the community bakes: the third tab, and the same as a page of its own. */
export const ShowController = Controllers.createClass({
  ...writesComments,
  models: { recommendDishModel, showRecipeModel, remindModel, tipCountModel, universityDishModel, commentModel },
  feedActions: slot<FeedCellActions>(),
  refreshSometimes: slot<() => void>(),
  stopListening: slot<() => void>(),

  initialize() {
    this.loadView(ShowView)
    this.feedActions = {
      ...this.recommendDishModel.feedActions,
      onClickReply: (comment, link) => this.beginComment(comment, link),
    }
    this.refreshSometimes = throttle(() => this.refresh(), REFRESH_TIME)
    this.stopListening = onUserLeave(() => this.recommendDishModel.forgetUser())
  },
  onDestroy() {
    this.stopListening()
  },

  onCreate() {
    this.refresh()
    this.showRecipeModel.fetchCategory()
    this.universityDishModel.fetch('allNew')
  },
  onResume() {
    this.refreshSometimes()
  },

  refresh() {
    this.fetch(this.recommendDishModel.selectedIndex)
    this.remindModel.fetchRemindCount()
  },
  fetch(index: number) {
    return this.recommendDishModel.fetch(index)
  },
  fetchMore() {
    return this.recommendDishModel.fetchMore()
  },
  hideAddTip() {
    this.tipCountModel.hideTip()
  },

  render() {
    return {
      isHome: this.recommendDishModel.getSegment(1) !== 'recipe',
      tagData: this.recommendDishModel.getTag(),
      selectedIndex: this.recommendDishModel.selectedIndex,
      recipes: this.recommendDishModel.get(),
      categorys: this.showRecipeModel.getCategory(),
      remindCount: this.remindModel.getRemindCount(),
      allNewCourseDishsData: this.universityDishModel.get('allNew'),
      addTipHidden: this.tipCountModel.isTipHidden,
      newComment: this.commentModel.getNewCommentData(),
      feedActions: this.feedActions,
    }
  },
})
export type ShowController = InstanceType<typeof ShowController>
