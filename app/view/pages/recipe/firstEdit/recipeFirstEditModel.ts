import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { drafts } from '@/core/sending/useDraft'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { beginRecipe, dropRecipe } from '@/view/shared/beginRecipe'
import { emptyRecipe, type RecipeFields, type RecipeMembers, toContentBody } from '../recipe'

const DRAFT = 'new recipe'

/** A recipe that doesn't exist yet. With `activityContentId` in the screen's address it takes part in that activity. */
export const recipeFirstEditModel = Models.createClass({
  recipeData: emptyRecipe,
  /** 0 until the service has created the recipe. */
  contentId: 0,
  /** The service has its cover and name. */
  isNamed: false,

  initialize() {
    this.recipeData = emptyRecipe.merge(toImmutable(drafts.get<Partial<RecipeFields>>(DRAFT, {})))
  },

  getRecipeData() {
    return this.recipeData
  },

  recipeDataOnChange(changes: Partial<RecipeMembers>) {
    this.recipeData = this.recipeData.merge(changes)
    // In case the phone ends the app.
    drafts.set(DRAFT, this.recipeData.toJS())
    this.change()
  },

  /** Creates the recipe and gives its id. After a failure the next call goes on with what is missing. */
  async addNewRecipe() {
    this.contentId ||= await beginRecipe()
    const { contentId } = this
    if (!contentId) return
    if (!(await tell('/recipe/mod', toContentBody(this.recipeData, contentId)))) return
    this.isNamed = true
    drafts.forget(DRAFT)
    if (await this.joinDraft()) return contentId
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
    drafts.forget(DRAFT)
    if (!this.isNamed) dropRecipe(this.contentId)
  },
})
export type recipeFirstEditModel = InstanceType<typeof recipeFirstEditModel>
