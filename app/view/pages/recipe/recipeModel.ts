import { likeRow, rewardRow } from '@/components/content/rowActions'
import { message } from '@/core/dialog/message'
import { trackUnfollowEvent } from '@/core/errors/trackUnfollowEvent'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { type Rows, recordIn, rowsOf, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { RecipeAnswers } from '@/view/shared/RecipeAnswers'
import type { Recipe } from './recipe'
import { askAndDelete, deleteRecipe, loadRecipe, makeShareCard } from './recipeService'
import { type SharedRecipe, shareRecipe } from './sharedRecipe'

const QUESTIONS = 3

/** The recipe that the screen's address names, with what its reader does to it. The screen calls `close` at its end. */
export const recipeModel = Models.createClass({
  contentId: '',
  shared: slot<SharedRecipe>(),
  /** The views counted when the screen first loaded the recipe; 0 until then. */
  visitNum: 0,
  questions: slot<RecipeAnswers>(),
  /** The recipe as the only row of a list, for likes and follows. */
  self: slot<Rows<Recipe>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.shared = shareRecipe(this.contentId)
    this.shared.models.add(this)
    this.questions = new RecipeAnswers(this, { recipeContentId: this.contentId }, QUESTIONS)
    this.self = recordIn(this.shared, 'recipe')
  },

  close() {
    this.shared.models.delete(this)
  },

  getRecipeData() {
    return this.shared.recipe
  },

  /** Loads the recipe for so many servings, or again for those on screen. Only the answer to the last call counts. */
  async fetch(wanted?: string) {
    const { shared } = this
    const servings = wanted ?? shared.servings
    const request = loadRecipe(this.contentId, servings, wanted ? http.getOnTap : http.get)
    Object.assign(shared, { servings, lastRequest: request, hasFailed: false })
    shared.change()
    const { recipe, msg } = await request
    if (request !== shared.lastRequest) {
      // Who waits for this load, waits for the amounts on screen.
      await shared.lastRequest
      return
    }
    shared.hasFailed = !recipe
    if (recipe) {
      this.visitNum ||= recipe.get('visitNum')
      shared.recipe = recipe
    } else {
      shared.servings = shared.recipe.get('servings')
      message(msg)
    }
    shared.change()
  },

  async fetchClickLike() {
    if (!page.checkLogin()) return
    const { contentId } = this
    const isDone = await toggleRow(this.self, contentId, {
      mark: ['visitClient', 'likeNum'],
      count: ['likeNum'],
      send: () => http.post('/recipe/like', { contentId }),
    })
    if (isDone) await this.fetch()
  },

  async reward() {
    const isDone = await rewardRow(this.self, this.contentId, Number(this.contentId))
    if (isDone) await this.fetch()
  },

  /** Follows the author, or ends that. */
  followAndUnFollow() {
    const clientId = this.shared.recipe.get('clientId')
    return toggleRow(this.self, this.contentId, {
      mark: ['visitClient', 'isFollow'],
      answerMark: ['isFollow'],
      send(isFollowed) {
        if (isFollowed) trackUnfollowEvent(clientId)
        return http.post(isFollowed ? '/client/unfollow' : '/client/follow', { clientId })
      },
    })
  },

  /** Likes a dish that was made from the recipe. */
  async likeDish(index: number) {
    const getRows = () => this.shared.recipe.get('dish').get('data')
    const dishes = rowsOf(this, getRows, (rows) => {
      this.shared.recipe = this.shared.recipe.update('dish', (dish) => dish.set('data', rows))
    })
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
    askAndDelete({ send: () => deleteRecipe(this.contentId), isOnTop: () => this.isOnTop() })
  },
})
export type recipeModel = InstanceType<typeof recipeModel>
