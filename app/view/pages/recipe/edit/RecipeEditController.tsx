import { whenLoaded } from '@/components/ui/Loading'
import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { staysAwake } from '@/core/device/keepAwake'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { joinActivity } from '@/view/shared/activity'
import { communityModel } from '@/view/shared/communityModel'
import { savesEachChange } from '@/view/shared/savesEachChange'
import { recipeClassifyModel } from '../classify/recipeClassifyModel'
import { PUBLISHED } from '../recipeService'
import { RecipeEditor } from './RecipeEditor'
import { recipeEditModel } from './recipeEditModel'

/** The topics that recipes can be filed under. */
const RECIPE_TOPICS = 3

/** A recipe in the hands of its author. */
export const RecipeEditController = Controllers.createClass({
  uses: [staysAwake, savesEachChange],
  models: { recipeEditModel, communityModel, recipeClassifyModel },
  passes: {
    recipeEditModel: ['recipeDataOnChange', 'stepDataOnChange', 'delStepData', 'appendStepImages', 'deleteRecipeData'],
  },

  initialize() {
    this.loadView(whenLoaded(RecipeEditor, ({ recipeData }) => recipeData.has('contentId'), '创建食谱'))
    this.saver = this.recipeEditModel.saver
  },

  onCreate() {
    this.communityModel.fetchLimit(RECIPE_TOPICS)
    this.recipeClassifyModel.fetch()
  },
  onShow() {
    // A later answer would take the place of what is being written.
    if (!this.recipeEditModel.isLoaded()) this.recipeEditModel.fetch()
  },

  fetchClassify() {
    return this.recipeClassifyModel.fetchOnTap()
  },

  cancel() {
    page.back()
    analyseModule.trackEventWithMap('click_recipe_edit_cancel', {})
  },

  /** Everything is saved already: this leads to the drafts. */
  saveDraft() {
    const isPublished = this.recipeEditModel.getRecipeData().get('state') === PUBLISHED
    if (isPublished || page.getCurrentRoutes().at(-2)?.name === 'draft') page.back()
    else page.replaceCurrent('draft')
    analyseModule.trackEventWithMap('click_recipe_edit_save', {})
  },

  async publishData() {
    analyseModule.trackEventWithMap('click_publish', { page: '食谱' })
    const model = this.recipeEditModel
    if (model.getUnsaved() && !(await this.saveRest('仍要发布'))) return
    if (!(await withLoading(model.publishData()))) return

    const { contentId } = model
    const activityId = model.getRecipeData().get('isActivityComponentDraft')?.get('activityContentId')
    if (activityId && !(await joinActivity(activityId, contentId))) return
    message(activityId ? '参赛成功' : '发布成功')
    if (this.isOnTop()) await this.showCard()
    if (!this.isOnTop()) return
    // The author has published without what was still missing.
    model.saver.giveUp()
    if (activityId) await page.backToMark()
    else if (model.isAboveItsPage()) await page.back(1)
    else await page.replaceCurrent(`/recipe/${contentId}`)
  },

  /** Offers to share the recipe's card, and resolves when that is closed. */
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
      unsaved: recipeEditModel.getUnsaved(),
      materialTips: recipeEditModel.materialTips,
      limitData: this.communityModel.getLimit(),
      classifyData: this.recipeClassifyModel.get(),
    }
  },
})
export type RecipeEditController = InstanceType<typeof RecipeEditController>
