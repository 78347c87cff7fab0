import { adHubModel } from '@/components/content/adHubModel'
import { reportModel } from '@/components/content/reportModel'
import { staysAwake } from '@/core/device/keepAwake'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { loginClientModel } from '@/core/session/loginClientModel'
import { recommendCourseModel } from '@/view/shared/recommendCourseModel'
import { recipeMenuModel } from '../collect/recipeMenuModel'
import { recipeModel } from '../recipeModel'
import { clientRecipeModel } from './clientRecipeModel'
import { RecipeDetailView } from './RecipeDetailView'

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

  initialize() {
    this.loadView(RecipeDetailView)
  },

  async onCreate() {
    // What surrounds the recipe depends on its title, author and category.
    await this.recipeModel.fetch(AS_WRITTEN)
    const recipe = this.recipeModel.getRecipeData()
    const classifyId = this.getClassifyId()
    this.recommendCourseModel.fetchRandomCourseWithKey(recipe.get('coverTitle'))
    this.clientRecipeModel.fetch(recipe.get('clientId'))
    this.adHubModel.fetch(AD_LOCATION)
    this.reportModel.getReportReason()
    if (classifyId) this.recommendCourseModel.fetch(classifyId, '', RELATED_VIDEOS)
    this.recipeModel.fetchQuestion()
    analyseModule.trackEventWithMap('enter_page_recipe', { contentId: this.recipeModel.contentId })
  },

  async onResume() {
    await this.fetchRecipe()
    this.clientRecipeModel.fetch(this.recipeModel.getRecipeData().get('clientId'))
  },

  onDestroy() {
    this.recipeModel.close()
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  /** The category on the last of its three levels. */
  getClassifyId() {
    return this.recipeModel.getRecipeData().get('classify').get(2)?.get('classifyId')
  },

  /** Begins anew after the recipe could not be loaded. */
  retry() {
    return this.onCreate()
  },
  /** Loads the recipe again for the servings on screen. */
  fetchRecipe() {
    return this.recipeModel.fetch()
  },
  /** Resolves when the amounts for so many servings are there, or were refused. */
  changeQuantity(quantity: string) {
    return this.recipeModel.fetch(quantity)
  },
  fetchClickLike() {
    return this.recipeModel.fetchClickLike()
  },
  reward() {
    return this.recipeModel.reward()
  },
  followAndUnFollow() {
    return this.recipeModel.followAndUnFollow()
  },
  likeDish(index: number) {
    return this.recipeModel.likeDish(index)
  },
  likeQuestion(index: number) {
    return this.recipeModel.likeQuestion(index)
  },
  rewardQuestion(index: number) {
    return this.recipeModel.rewardQuestion(index)
  },
  /** The answer's `data` is the address of a picture to share. */
  fetchCard() {
    return this.recipeModel.fetchCard()
  },
  deleteRecipeData() {
    this.recipeModel.deleteRecipeData()
  },
  /** Creates a recipe list and gives its id. Throws when the service refuses. */
  addMenu(menu: { title: string; introduce: string }) {
    return this.recipeMenuModel.addMenu(menu)
  },
  report(clientId: number, reason: string) {
    return this.reportModel.report(clientId, reason)
  },

  render() {
    const { recipeModel, recommendCourseModel } = this
    return {
      contentId: recipeModel.contentId,
      recipeData: recipeModel.getRecipeData(),
      hasFailed: recipeModel.shared.hasFailed,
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
