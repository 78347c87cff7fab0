import { commentModel } from '@/components/content/commentModel'
import { reportModel } from '@/components/content/reportModel'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { ActivityAwardTypeEnum } from '@/view/shared/activityKinds'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { dishModel } from '@/view/shared/dishModel'
import { DishScreen } from './DishScreen'

const { SHORTLIST_CONTEST, HOT_CONTEST, HOT_CONTEST_ALT } = ActivityAwardTypeEnum
/** The kinds of contests in which users vote for a dish on its own screen. */
const DISH_CONTEST_KINDS: number[] = [SHORTLIST_CONTEST, HOT_CONTEST, HOT_CONTEST_ALT]

/**
 * Screen of a dish (a post with photos of something that a user has baked) and its comments. If the URL says that the
 * dish takes part in a contest, users can vote for it here.
 */
export const DishController = Controllers.createClass({
  models: { dishModel, commentModel, reportModel, activityDetailModel, dishEditModel },
  passes: {
    dishModel: ['fetchClickLike', 'reward', 'followAndUnFollow', 'deleteDish'],
    commentModel: ['setNewCommentData', 'writeComment'],
    reportModel: ['report'],
    dishEditModel: ['fetchCard'],
  },

  initialize() {
    this.loadView(withLoadingPage(DishScreen, ({ dishData }) => dishData.get('contentId')))
  },

  onCreate() {
    this.reportModel.getReportReason()
    const entryId = this.dishModel.getQueryArgv('activityComponentId')
    if (entryId) this.activityDetailModel.fetch(entryId)
  },
  onShow() {
    this.dishModel.fetch()
    this.commentModel.fetch()
  },

  activityVote() {
    return this.activityDetailModel.fetchDishClickLike()
  },

  render() {
    const { dishModel, commentModel } = this
    const dishData = dishModel.getDishData()
    return {
      dishData,
      loading: dishModel.dish.loading,
      isAuthor: dishData.get('clientId') === loginState.getClientId(),
      commentData: commentModel.get(),
      newComment: commentModel.getNewCommentData(),
      startsAtComments: dishModel.getQueryArgv('location') === 'bottom',
      isContest: DISH_CONTEST_KINDS.includes(Number(dishModel.getQueryArgv('activityAwardType'))),
      normalVoteNum: this.activityDetailModel.get().get('normalVoteNum'),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type DishController = InstanceType<typeof DishController>
