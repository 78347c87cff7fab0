import { adHubModel } from '@/components/content/adHubModel'
import { reportModel } from '@/components/content/reportModel'
import { whenLoaded } from '@/components/ui/Loading'
import { staysAwake } from '@/core/device/keepAwake'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { loginClientModel } from '@/core/session/loginClientModel'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { recipeMenuModel } from '../collect/recipeMenuModel'
import { recipeModel } from '../recipeModel'
import { clientRecipeModel } from './clientRecipeModel'
import { RecipeScreen } from './RecipeScreen'

/** The place for advertisements on pages of content. */
const AD_LOCATION = 1
/** The amounts for as many servings as the author had in mind. */
const AS_WRITTEN = ''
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
  /** What surrounds the recipe has been asked for. */
  isComplete: false,

  initialize() {
    this.loadView(whenLoaded(RecipeScreen, ({ recipeData }) => recipeData.get('clientId')))
  },

  onCreate() {
    analyseModule.trackEventWithMap('enter_page_recipe', { contentId: this.recipeModel.contentId })
  },
  onShow() {
    this.fetch()
  },

  /** Loads the recipe, and what surrounds it once its author, title and category are known. */
  async fetch() {
    await this.recipeModel.fetch(this.isComplete ? undefined : AS_WRITTEN)
    const recipe = this.recipeModel.getRecipeData()
    if (!recipe.get('contentId')) return
    this.clientRecipeModel.fetch(recipe.get('clientId'))
    if (this.isComplete) return
    this.isComplete = true
    const classifyId = this.getClassifyId()
    this.recommendCourseModel.fetchRandomCourseWithKey(recipe.get('coverTitle'))
    this.adHubModel.fetch(AD_LOCATION)
    this.reportModel.getReportReason()
    if (classifyId) this.recommendCourseModel.fetch(classifyId, '', RELATED_VIDEOS)
    this.recipeModel.fetchQuestion()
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
      loading: { ...recipeModel.shared.record.loading, onRetry: () => this.fetch() },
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
