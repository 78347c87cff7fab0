import { followAuthor, likeRecipeRow, likeRow, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { mountedLists } from '@/core/list/mountedLists'
import { getNestedRows } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { confirmAndDelete } from '@/view/shared/deletion'
import { RecipeAnswers } from '@/view/shared/RecipeAnswers'
import { getRecipeStore, type RecipeStore } from './RecipeStore'
import { DELETE_CONFIRMATION_TEXT, deleteRecipe, makeShareCard } from './recipeService'

const SHOWN_QUESTION_COUNT = 3

/** The recipe whose id is in the page's URL, and what users can do with it, e.g. like it or follow its author. */
export const recipeModel = Models.createClass({
  contentId: '',
  store: declareField<RecipeStore>(),
  /** The number of views when this screen first loaded the recipe. Reloads don't change it. */
  visitNum: 0,
  questions: declareField<RecipeAnswers>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.store = getRecipeStore(this, this.contentId)
    this.questions = new RecipeAnswers(this, { recipeContentId: this.contentId }, SHOWN_QUESTION_COUNT)
  },

  getRecipeData() {
    return this.store.get()
  },

  /**
   * Loads the recipe with the amounts for this number of servings. Without a number, reloads the recipe for the
   * servings on screen.
   */
  async fetch(servings?: string) {
    if (await this.store.fetch(servings)) this.visitNum ||= this.getRecipeData().get('visitNum')
  },

  /**
   * Called after the user has added the recipe to recipe lists or removed it. Reloads the recipe, and updates its
   * `collectNum` in the lists on all screens.
   */
  async fetchCollects() {
    const { contentId } = this
    await this.fetch()
    mountedLists.updateRecord({ contentId }, { collectNum: this.getRecipeData().get('collectNum') })
  },

  async fetchClickLike() {
    if (!page.checkLogin()) return
    const isDone = await likeRecipeRow(this.store.record, this.contentId, Number(this.contentId))
    if (isDone) await this.fetch()
  },

  async reward() {
    const isDone = await rewardRow(this.store.record, this.contentId, Number(this.contentId))
    if (isDone) await this.fetch()
  },

  followAndUnFollow() {
    return followAuthor(this.store.record, this.contentId, this.getRecipeData().get('clientId'))
  },

  /** Likes a post with photos of what a user has baked from the recipe, or removes the like. */
  async likeDish(index: number) {
    const dish = this.getRecipeData().get('dish').get('data').get(index)
    if (dish) await likeRow(getNestedRows(this.store.record, ['dish', 'data']), dish.get('key'), dish.get('contentId'))
  },

  fetchQuestion() {
    return this.questions.fetch()
  },

  getQuestion() {
    return this.questions.get()
  },

  likeQuestion(index: number) {
    return this.questions.like(index)
  },

  rewardQuestion(index: number) {
    return this.questions.reward(index)
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    confirmAndDelete(this, DELETE_CONFIRMATION_TEXT, () => deleteRecipe(this.contentId))
  },
})
export type recipeModel = InstanceType<typeof recipeModel>
