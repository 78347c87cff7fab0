import { withLoadingPage } from '@/components/ui/Loading'
import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { joinActivity } from '@/view/shared/activity'
import { autoSaveMixin, saveOrAskToGoOn } from '@/view/shared/autoSaveMixin'
import { communityModel } from '@/view/shared/communityModel'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import { PUBLISHED_STATE } from '../recipeService'
import { RecipeEditor } from './RecipeEditor'
import { recipeEditModel } from './recipeEditModel'

/** Value with which `communityModel.fetchLimit` loads the topics that authors can choose for a recipe. */
const RECIPE_TOPICS_PURPOSE = 3

/** The page on which authors edit a recipe. Every change is saved automatically. */
export const RecipeEditController = Controllers.createClass({
  uses: [keepAwakeMixin, autoSaveMixin],
  models: { recipeEditModel, communityModel, recipeClassifyModel },
  passes: {
    recipeEditModel: ['recipeDataOnChange', 'stepDataOnChange', 'delStepData', 'appendStepImages', 'deleteRecipeData'],
  },

  initialize() {
    this.loadView(withLoadingPage(RecipeEditor, ({ recipeData }) => recipeData.has('contentId'), '创建食谱'))
    this.saver = this.recipeEditModel.saver
  },

  onCreate() {
    this.communityModel.fetchLimit(RECIPE_TOPICS_PURPOSE)
    this.recipeClassifyModel.fetch()
  },
  onShow() {
    // `fetch` would overwrite what the user has typed since the first load.
    if (this.recipeEditModel.isLoaded()) this.recipeEditModel.refresh()
    else this.recipeEditModel.fetch()
  },

  fetchClassify() {
    return this.recipeClassifyModel.fetchOnTap()
  },

  cancel() {
    page.back()
    analyseModule.trackEventWithMap('click_recipe_edit_cancel', {})
  },

  /** Leaves the editor. There is nothing to save here, since every change is saved automatically. */
  saveDraft() {
    const isPublished = this.recipeEditModel.getRecipeData().get('state') === PUBLISHED_STATE
    if (isPublished || page.getCurrentRoutes().at(-2)?.name === 'draft') page.back()
    else page.replaceCurrent('draft')
    analyseModule.trackEventWithMap('click_recipe_edit_save', {})
  },

  async publishData() {
    analyseModule.trackEventWithMap('click_publish', { page: '食谱' })
    const model = this.recipeEditModel
    if (model.saver.describeUnsaved() && !(await saveOrAskToGoOn(model.saver, '仍要发布'))) return
    if (!(await withLoading(model.publishData()))) return

    const { contentId } = model
    const activityId = model.getRecipeData().get('isActivityComponentDraft')?.get('activityContentId')
    if (activityId && !(await joinActivity(activityId, contentId))) return
    message(activityId ? '参赛成功' : '发布成功')
    if (this.isOnTop()) await this.showCard()
    if (!this.isOnTop()) return
    // Discard the changes that couldn't be saved: the user has chosen to publish without them.
    model.saver.discardUnsaved()
    if (activityId) await page.backToMark()
    else if (model.isOpenedFromRecipePage()) await page.back(1)
    else await page.replaceCurrent(`/recipe/${contentId}`)
  },

  /** Shows a picture of the recipe for sharing. Resolves when the user closes it. */
  async showCard() {
    const { contentId } = this.recipeEditModel
    const recipe = this.recipeEditModel.getRecipeData()
    shareSDK.setConfig({
      title: `${recipe.get('title')} By ${recipe.get('clientName')}`,
      desc: recipe.get('summary'),
      imgUrl: recipe.get('image'),
      link: `/recipe/${contentId}`,
      path: `pages/recipe?contentId=${contentId}`,
      contentId,
    })
    const { code, data } = await withLoading(this.recipeEditModel.fetchCard())
    if (code !== 0 || !this.isOnTop()) return
    await new Promise<void>((resolve) => {
      page.showView(<ShareCardPopup image={data} onHide={resolve} />)
    })
  },

  render() {
    const { recipeEditModel } = this
    return {
      recipeData: recipeEditModel.getRecipeData(),
      loading: { ...recipeEditModel.recipe.loading, onRetry: () => recipeEditModel.fetch() },
      unsaved: this.saver.describeUnsaved(),
      materialTips: recipeEditModel.materialTips,
      limitData: this.communityModel.getLimit(),
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeEditController = InstanceType<typeof RecipeEditController>
