import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { sendOnce } from '@/core/http/sendOnce'
import { ContentType } from '@/core/list/getPageType'
import { emptyRecipe, type RecipeMembers, toContentBody } from '../recipe'
import { loadRecipe } from '../recipeService'

interface DraftRow {
  contentId: number
  type: number
  coverTitle?: string
}

/** Finds a recipe of the user's in which nothing has been written: it is as good as a new one. */
async function findBlankRecipe() {
  const drafts = await ask.onTap<DraftRow[] | null>('/v2/client/getDraft', { pageIndex: 0, pageSize: 10 })
  if (drafts === undefined) return
  const nameless = drafts?.find(({ type, coverTitle }) => type === ContentType.RECIPE && !coverTitle)
  if (!nameless) return null
  const recipe = await loadRecipe(String(nameless.contentId))
  if (!recipe) return
  const { contentId, image, summary, tip, material, step } = recipe
  return image || summary || tip || material.length || step.length ? null : contentId
}

/** A recipe that doesn't exist yet. With `activityContentId` in the screen's address it takes part in that activity. */
export const recipeFirstEditModel = Models.createClass({
  recipeData: emptyRecipe,
  /** 0 until the service has created the recipe. */
  contentId: 0,
  /** The service has its cover and name. */
  isNamed: false,

  getRecipeData() {
    return this.recipeData
  },

  recipeDataOnChange(changes: Partial<RecipeMembers>) {
    this.recipeData = this.recipeData.merge(changes)
    this.change()
  },

  /** Creates the recipe and gives its id. After a failure the next call goes on with what is missing. */
  async addNewRecipe() {
    this.contentId ||= await this.addRecipe()
    const { contentId } = this
    if (!contentId) return
    if (!(await tell('/recipe/mod', toContentBody(this.recipeData, contentId)))) return
    this.isNamed = true
    if (await this.joinDraft()) return contentId
  },

  async addRecipe() {
    const added = await sendOnce<number>('recipe', { send: () => http.post('/recipe/add'), find: findBlankRecipe })
    return added?.data ?? 0
  },

  /** Gives whether the activity has answered. One that refuses the recipe tells why, and the author goes on without. */
  async joinDraft() {
    const activityContentId = this.getQueryArgv('activityContentId')
    if (!activityContentId) return true
    const answer = await http.post('/activity/joinDraft', { activityContentId, joinContentId: this.contentId })
    if (answer.code !== 0) message(answer.msg)
    return !isUnanswered(answer)
  },

  /** Leaves no recipe without a name among the author's drafts. */
  close() {
    if (this.contentId && !this.isNamed) http.post('/recipe/del', { contentId: this.contentId })
  },
})
export type recipeFirstEditModel = InstanceType<typeof recipeFirstEditModel>
