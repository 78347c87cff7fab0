import { adHubModel } from '@/components/content/adHubModel'
import { reportModel } from '@/components/content/reportModel'
import { withLoadingPage } from '@/components/ui/Loading'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { recipeMenuModel } from '../collect/recipeMenuModel'
import { recipeModel } from '../recipeModel'
import { isRecipePage } from '../recipeService'
import { clientRecipeModel } from './clientRecipeModel'
import { RecipeScreen } from './RecipeScreen'

/** Id of the ad slot on content pages. */
const AD_PLACEMENT_ID = 1
/** Value of the parameter `type` in requests for videos about the recipe's category. */
const RELATED_VIDEOS_TYPE = 2

export const RecipeDetailController = Controllers.createClass({
  uses: [keepAwakeMixin],
  models: {
    recipeModel,
    clientRecipeModel,
    recipeMenuModel,
    adHubModel,
    reportModel,
    recommendCourseModel,
  },
  passes: {
    recipeModel: [
      'fetchClickLike',
      'fetchCollects',
      'reward',
      'followAndUnFollow',
      'likeDish',
      'likeQuestion',
      'rewardQuestion',
      'fetchCard',
      'deleteRecipeData',
    ],
    recipeMenuModel: ['addMenu'],
    reportModel: ['report'],
  },

  initialize() {
    this.loadView(withLoadingPage(RecipeScreen, ({ recipeData }) => recipeData.get('clientId')))
  },

  onCreate() {
    analyseModule.trackEventWithMap('enter_page_recipe', { contentId: this.recipeModel.contentId })
    const { contentId, store } = this.recipeModel
    // A newly opened recipe shows the author's amounts. If another open screen shows the same recipe, keep the number
    // of servings that the user has chosen there.
    const screens = page.getCurrentRoutes().filter((route) => isRecipePage(contentId, route))
    if (screens.length < 2) store.resetServings()
  },
  onShow() {
    this.recipeModel.fetch()
    this.clientRecipeModel.fetch()
    // Reload the questions: the user may have answered one of them on another page.
    if (this.recipeModel.getRecipeData().get('contentId')) this.recipeModel.fetchQuestion()
  },

  /**
   * Loads the content around the recipe, such as questions, courses and ads. Called by the view when it mounts, which
   * is as soon as the recipe is loaded.
   */
  fetchSurroundings() {
    const recipe = this.recipeModel.getRecipeData()
    this.clientRecipeModel.fetch(recipe.get('clientId'))
    this.recommendCourseModel.fetchRandomCourseWithKey(recipe.get('coverTitle'))
    this.adHubModel.fetch(AD_PLACEMENT_ID)
    this.reportModel.getReportReason()
    this.recipeModel.fetchQuestion()
  },
  fetchRelatedVideos(classifyId: number) {
    return this.recommendCourseModel.fetch(classifyId, '', RELATED_VIDEOS_TYPE)
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  /** Returns the id of the recipe's category on the third, most specific level. */
  getClassifyId() {
    return this.recipeModel.getRecipeData().get('classify').get(2)?.get('classifyId')
  },

  /** Loads the amounts for another number of servings. */
  changeQuantity(quantity: string) {
    return this.recipeModel.fetch(quantity)
  },

  render() {
    const { recipeModel, recommendCourseModel } = this
    return {
      contentId: recipeModel.contentId,
      recipeData: recipeModel.getRecipeData(),
      loading: { ...recipeModel.store.record.loading, onRetry: () => recipeModel.fetch() },
      visitNum: recipeModel.visitNum || recipeModel.getRecipeData().get('visitNum'),
      questionData: recipeModel.getQuestion(),
      clientRecipe: this.clientRecipeModel.get(),
      recommendCourse: recommendCourseModel.get(this.getClassifyId() ?? '', RELATED_VIDEOS_TYPE),
      randRecommendCourse: recommendCourseModel.getRandomCourse(),
      adData: this.adHubModel.get(AD_PLACEMENT_ID),
      reasons: this.reportModel.getReasons(),
      loginClientId: loginState.getClientId(),
    }
  },
})
export type RecipeDetailController = InstanceType<typeof RecipeDetailController>
