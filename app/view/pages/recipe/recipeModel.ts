import { followAuthor, likeRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { everywhere } from '@/core/list/everywhere'
import { rowsOf, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { askAndDelete } from '@/view/shared/deletion'
import { RecipeAnswers } from '@/view/shared/RecipeAnswers'
import { DELETION, deleteRecipe, makeShareCard } from './recipeService'
import { openRecipe, type SharedRecipe } from './sharedRecipe'

const QUESTIONS = 3

/** The recipe that the screen's address names, with what its reader does to it. */
export const recipeModel = Models.createClass({
  contentId: '',
  shared: slot<SharedRecipe>(),
  /** The views counted when the screen first loaded the recipe; 0 until then. */
  visitNum: 0,
  questions: slot<RecipeAnswers>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.shared = openRecipe(this, this.contentId)
    this.questions = new RecipeAnswers(this, { recipeContentId: this.contentId }, QUESTIONS)
  },

  getRecipeData() {
    return this.shared.get()
  },

  /** Loads the recipe for so many servings, or again for those on screen. */
  async fetch(servings?: string) {
    if (await this.shared.fetch(servings)) this.visitNum ||= this.getRecipeData().get('visitNum')
  },

  /** The user has put it into lists, or taken it out. */
  async fetchCollects() {
    const { contentId } = this
    await this.fetch()
    everywhere.update({ contentId }, { collectNum: this.getRecipeData().get('collectNum') })
  },

  async fetchClickLike() {
    if (!page.checkLogin()) return
    const { contentId } = this
    const isDone = await toggleRow(this.shared.record, contentId, {
      mark: ['visitClient', 'likeNum'],
      count: ['likeNum'],
      subject: { contentId },
      send: () => http.post('/recipe/like', { contentId }),
    })
    if (isDone) await this.fetch()
  },

  async reward() {
    const isDone = await rewardRow(this.shared.record, this.contentId, Number(this.contentId))
    if (isDone) await this.fetch()
  },

  /** Follows the author, or ends that. */
  followAndUnFollow() {
    return followAuthor(this.shared.record, this.contentId, this.getRecipeData().get('clientId'))
  },

  /** Likes a dish that was made from the recipe. */
  async likeDish(index: number) {
    const getRows = () => this.getRecipeData().get('dish').get('data')
    const setRows = (rows: ReturnType<typeof getRows>, isUnconfirmed?: boolean) => {
      const recipe = this.getRecipeData().update('dish', (dish) => dish.set('data', rows))
      this.shared.record.setItem(recipe, isUnconfirmed)
    }
    const dishes = rowsOf(this, getRows, setRows, () => this.shared.fetch())
    const dish = getRows().get(index)
    if (dish) await likeRow(dishes, dish.get('key'), dish.get('contentId'))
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
    askAndDelete(this, DELETION, () => deleteRecipe(this.contentId))
  },
})
export type recipeModel = InstanceType<typeof recipeModel>
