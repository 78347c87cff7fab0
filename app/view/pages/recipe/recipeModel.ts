import type { ContentItem } from '@/components/content/contentItem'
import { likeRow, rewardRow } from '@/components/content/rowActions'
import { message } from '@/core/dialog/message'
import { trackUnfollowEvent } from '@/core/errors/trackUnfollowEvent'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { getPageType } from '@/core/list/getPageType'
import { PageHelper } from '@/core/list/PageHelper'
import { type Rows, rowsOf, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import type { Recipe } from './recipe'
import { askAndDelete, deleteRecipe, loadRecipe, makeShareCard } from './recipeService'
import type { RecipeQuestionItem } from './recipeTypes'
import { type SharedRecipe, shareRecipe } from './sharedRecipe'

const QUESTIONS = 3

/** An answer shown with the recipe; it leads to its question. */
export interface AnswerItem extends Omit<ContentItem, 'image'> {}

/** Questions that nobody has answered are left out. */
const toAnswers = (rows: RecipeQuestionItem[]) => ({
  pageSize: rows.length,
  data: rows
    .filter(({ answer }) => answer?.contentId)
    .map(({ question, answer, answerVisit }) => ({
      ...(answer as AnswerItem),
      key: answer.contentId as number,
      link: getPageType(question.type, question.contentId) ?? '',
      isLike: answerVisit.likeNum === 1,
      isReward: answerVisit.rewardNum === 1,
    })),
})

/** The recipe that the screen's address names, with what its reader does to it. The screen calls `close` at its end. */
export const recipeModel = Models.createClass({
  contentId: '',
  shared: slot<SharedRecipe>(),
  /** The views counted when the screen first loaded the recipe; 0 until then. */
  visitNum: 0,
  questions: slot<PageHelper<AnswerItem>>(),
  /** The recipe as the only row of a list, for likes and follows. */
  self: slot<Rows<Recipe>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.shared = shareRecipe(this.contentId)
    this.shared.models.add(this)
    const questionPath = `/search/getRecipeMoreQuestion?recipeContentId=${this.contentId}`
    this.questions = new PageHelper(questionPath, toAnswers, QUESTIONS)
    this.self = {
      getItem: () => this.shared.recipe,
      setItem: (recipe) => {
        this.shared.recipe = recipe
      },
    }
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
      change: () => this.change(),
    })
    if (isDone) await this.fetch()
  },

  async reward() {
    const isDone = await rewardRow(this.self, this.contentId, Number(this.contentId), () => this.change())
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
      change: () => this.change(),
    })
  },

  /** Likes a dish that was made from the recipe. */
  async likeDish(index: number) {
    const getRows = () => this.shared.recipe.get('dish').get('data')
    const dishes = rowsOf(getRows, (rows) => {
      this.shared.recipe = this.shared.recipe.update('dish', (dish) => dish.set('data', rows))
    })
    const dish = getRows().get(index)
    if (dish) await likeRow(dishes, dish.get('key'), dish.get('contentId'), () => this.change())
  },

  fetchQuestion() {
    return this.questions.fetch(() => this.change())
  },

  getQuestion() {
    return this.questions.get()
  },

  likeQuestion(index: number) {
    return this.markAnswer(index, 'isLike', 'likeNum', '/question/like')
  },

  rewardQuestion(index: number) {
    return this.markAnswer(index, 'isReward', 'rewardNum', '/content/reward')
  },

  async markAnswer(index: number, mark: 'isLike' | 'isReward', count: 'likeNum' | 'rewardNum', path: string) {
    const answer = this.getQuestion().get('data').get(index)
    if (!answer) return
    await toggleRow(this.questions, answer.get('key'), {
      mark: [mark],
      answerMark: ['visitClient', count],
      count: [count],
      // A reward can't be taken back.
      waitsForAnswer: mark === 'isReward',
      send: () => http.post(path, { contentId: answer.get('contentId') }),
      change: () => this.change(),
    })
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    askAndDelete({ send: () => deleteRecipe(this.contentId), isOnTop: () => this.isOnTop() })
  },
})
export type recipeModel = InstanceType<typeof recipeModel>
