import { Models } from '@/core/framework/createClass'
import { http, isResponseMissing } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import { drafts } from '@/core/sending/useDraft'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { createEmptyRecipe, deleteEmptyRecipe } from '@/view/shared/createEmptyRecipe'
import { emptyRecipe, type ImmutableRecipeFields, type RecipeFields, toRequestBody } from '../recipe'

const DRAFT_NAME = 'new recipe'

/** Creates a recipe. If the page's URL has an `activityContentId`, also enters the recipe in that contest. */
export const recipeFirstEditModel = Models.createClass({
  recipeData: emptyRecipe,
  /** 0 until the server has created the recipe. */
  contentId: 0,
  /** Whether the server has saved the title and the cover. */
  isNamed: false,

  initialize() {
    this.recipeData = emptyRecipe.merge(toImmutable(drafts.get<Partial<RecipeFields>>(DRAFT_NAME, {})))
  },

  getRecipeData() {
    return this.recipeData
  },

  recipeDataOnChange(changes: Partial<ImmutableRecipeFields>) {
    this.recipeData = this.recipeData.merge(changes)
    drafts.set(DRAFT_NAME, this.recipeData.toJS())
    this.change()
  },

  /**
   * Creates the recipe. Resolves to its id, or to undefined after a failure. The next call then continues with the
   * request that failed.
   */
  async addNewRecipe() {
    this.contentId ||= await createEmptyRecipe()
    const { contentId } = this
    if (!contentId) return
    // Set this before the request: if the user goes back meanwhile, the recipe must not be deleted.
    this.isNamed = true
    this.isNamed = await sendToServer('/recipe/mod', toRequestBody(this.recipeData, contentId))
    if (!this.isNamed) return
    drafts.discard(DRAFT_NAME)
    if (await this.joinDraft()) return contentId
  },

  /**
   * Enters the recipe in the contest, if the URL contains one. Resolves to false only if there was no response. If the
   * server refuses the recipe, the user sees the reason, and continues without the contest.
   */
  async joinDraft() {
    const activityContentId = this.getQueryArgv('activityContentId')
    if (!activityContentId) return true
    const answer = await http.post('/activity/joinDraft', { activityContentId, joinContentId: this.contentId })
    if (answer.code !== 0) message(answer.msg)
    return !isResponseMissing(answer)
  },

  /** Deletes a recipe that has no title yet, so that it doesn't appear among the user's recipes. */
  close() {
    if (!this.isNamed) deleteEmptyRecipe(this.contentId)
  },
})
export type recipeFirstEditModel = InstanceType<typeof recipeFirstEditModel>
