import { adHubModel } from '@/components/content/adHubModel'
import { reportModel } from '@/components/content/reportModel'
import { whenLoaded } from '@/components/ui/Loading'
import { staysAwake } from '@/core/device/keepAwake'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { recipeMenuModel } from '../collect/recipeMenuModel'
import { recipeModel } from '../recipeModel'
import { isPageOf } from '../recipeService'
import { clientRecipeModel } from './clientRecipeModel'
import { RecipeScreen } from './RecipeScreen'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1
/** The courses of a category that recipes show as related videos. */
const RELATED_VIDEOS = 2

export const RecipeDetailController = Controllers.createClass({
  uses: [staysAwake],
  models: {
    recipeModel,
    loginClientModel,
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
    this.loadView(whenLoaded(RecipeScreen, ({ recipeData }) => recipeData.get('clientId')))
  },

  onCreate() {
    analyseModule.trackEventWithMap('enter_page_recipe', { contentId: this.recipeModel.contentId })
    const { contentId, shared } = this.recipeModel
    // Whoever bakes by it may come to it once more, such as by a dish that was made from it.
    const screens = page.getCurrentRoutes().filter((route) => isPageOf(contentId, route))
    if (screens.length < 2) shared.forgetServings()
  },
  onShow() {
    this.recipeModel.fetch()
    this.clientRecipeModel.fetch()
    // The reader may have answered one.
    if (this.recipeModel.getRecipeData().get('contentId')) this.recipeModel.fetchQuestion()
  },

  /** Loads what surrounds the recipe. Its view asks for that, since it begins as soon as there is a recipe. */
  fetchSurroundings() {
    const recipe = this.recipeModel.getRecipeData()
    this.clientRecipeModel.fetch(recipe.get('clientId'))
    this.recommendCourseModel.fetchRandomCourseWithKey(recipe.get('coverTitle'))
    this.adHubModel.fetch(AD_LOCATION)
    this.reportModel.getReportReason()
    this.recipeModel.fetchQuestion()
  },
  fetchRelatedVideos(classifyId: number) {
    return this.recommendCourseModel.fetch(classifyId, '', RELATED_VIDEOS)
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  /** The category on the last of its three levels. */
  getClassifyId() {
    return this.recipeModel.getRecipeData().get('classify').get(2)?.get('classifyId')
  },

  /** Resolves when the amounts for so many servings are there, or were refused. */
  changeQuantity(quantity: string) {
    return this.recipeModel.fetch(quantity)
  },

  render() {
    const { recipeModel, recommendCourseModel } = this
    return {
      contentId: recipeModel.contentId,
      recipeData: recipeModel.getRecipeData(),
      loading: { ...recipeModel.shared.record.loading, onRetry: () => recipeModel.fetch() },
      visitNum: recipeModel.visitNum || recipeModel.getRecipeData().get('visitNum'),
      questionData: recipeModel.getQuestion(),
      clientRecipe: this.clientRecipeModel.get(),
      recommendCourse: recommendCourseModel.get(this.getClassifyId() ?? '', RELATED_VIDEOS),
      randRecommendCourse: recommendCourseModel.getRandomCourse(),
      adData: this.adHubModel.get(AD_LOCATION),
      reasons: this.reportModel.getReasons(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type RecipeDetailController = InstanceType<typeof RecipeDetailController>
