import { List } from 'immutable'
import { endPublishTip } from '@/components/content/tipCountModel'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { everywhere } from '@/core/list/everywhere'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { AutoSave } from '@/view/shared/AutoSave'
import { askAndDelete } from '@/view/shared/deletion'
import { type FormChange, FormDraft } from '@/view/shared/FormDraft'
import {
  createStep,
  type Recipe,
  type RecipeFields,
  type RecipeMembers,
  type StepItem,
  toContentBody,
  toWritten,
  withNewStep,
  withStep,
} from '../recipe'
import { DELETION, deleteRecipe, isPageOf, isPublic, loadRecipe, makeShareCard, PUBLISHED } from '../recipeService'
import type { MaterialTip } from '../recipeTypes'

const PUBLISHING = '/recipe/publish'

/** Where a row has one picture, that is the cover. Posts in lists have a list of pictures, which stays. */
function showEverywhere(recipe: Recipe, contentId: string) {
  const title = recipe.get('title')
  const coverImage = recipe.get('coverImage')
  everywhere.update({ contentId }, (row) => {
    // It names its recipe, too, but has a picture of its own.
    const isStep = row.getIn(['contentRecipeStepId']) !== undefined
    if (isStep) return {}
    const image = row.getIn(['coverImage']) === undefined ? coverImage : recipe.get('image')
    return { title, coverTitle: title, coverImage, ...(typeof row.getIn(['image']) === 'string' && { image }) }
  })
}

/** The recipe that the screen's address names, while its author writes it. Every change is saved at once. */
export const recipeEditModel = Models.createClass({
  contentId: '',
  /** Empty until it has been loaded: no other screen's copy will do, its amounts may be for other servings. */
  recipe: slot<LoadedRecord<RecipeFields>>(),
  isDeleted: false,
  /** The ingredients that are usual in the recipe's category. */
  materialTips: List<Immutable<MaterialTip>>(),
  tipsClassifyId: slot<number | undefined>(),

  draft: slot<FormDraft<RecipeFields>>(),
  saver: slot<AutoSave<RecipeFields>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.recipe = new LoadedRecord(this, async (get) => {
      const recipe = await this.saver.load(() => loadRecipe(get, this.contentId))
      if (!recipe) return
      this.fetchMaterialTip(recipe.classify[2]?.classifyId)
      return withNewStep(recipe)
    })
    this.draft = new FormDraft<RecipeFields>(`recipe ${this.contentId}`, this.recipe, toWritten)
    // Of a deleted recipe nothing is left to save.
    const save = async (isRetry: boolean) => this.isDeleted || this.send('/recipe/mod', isRetry)
    this.saver = new AutoSave(this, this.draft, save)
  },

  getRecipeData() {
    return this.recipe.get()
  },
  setRecipeData(recipe: Recipe) {
    this.recipe.set(withStep(recipe))
  },

  fetch() {
    return this.recipe.fetch()
  },

  /** Asks once for each category that is chosen. */
  async fetchMaterialTip(classifyId?: number) {
    if (!classifyId || classifyId === this.tipsClassifyId) return
    this.tipsClassifyId = classifyId
    const tips = await ask.quietly<{ data?: MaterialTip[] }>('/recipe/getmaterialtip', { classifyId })
    if (!tips || classifyId !== this.tipsClassifyId) return
    this.materialTips = toImmutable(tips.data ?? [])
    this.change()
  },

  isLoaded() {
    return this.getRecipeData().has('contentId')
  },

  // Changes: what is still being typed in a sheet (`isDone` is false) is only kept on the phone

  edit(change: FormChange<RecipeFields>, isDone: boolean) {
    if (!isDone) return this.draft.keep(change)
    this.setRecipeData(change(this.getRecipeData()))
    this.save()
  },

  recipeDataOnChange(changes: Partial<RecipeMembers>, isDone = true) {
    if (!this.isLoaded()) return
    this.edit((recipe) => recipe.merge(changes), isDone)
    this.fetchMaterialTip(this.getRecipeData().get('classify').get(2)?.get('classifyId'))
  },

  /** Changes the step with the key: when its picture has been uploaded, it may stand elsewhere. */
  stepDataOnChange(key: RowKey, field: 'text' | 'image', value: string, isDone = true) {
    const change = (step: Immutable<StepItem>) => (step.get('key') === key ? step.set(field, value) : step)
    this.edit((recipe) => recipe.update('step', (steps) => steps.map(change)), isDone)
  },

  delStepData(key: RowKey) {
    this.recipeDataOnChange({
      step: this.getRecipeData()
        .get('step')
        .filter((step) => step.get('key') !== key),
    })
  },

  /** Adds a step for each picked picture. Each is saved when its picture has been uploaded. */
  appendStepImages(uris: string[]) {
    const steps = this.getRecipeData().get('step')
    const last = steps.last()
    // A picture on its way may be that of the last step.
    const isLastUsed =
      !last || last.get('text') || last.get('image') || last.get('localUri') || this.saver.pictures.size > 0
    const pictured = uris.map((uri) => createStep(uri))
    this.setRecipeData(this.getRecipeData().set('step', (isLastUsed ? steps : steps.butLast()).concat(pictured)))
  },

  // Saving

  save() {
    return this.saver.save()
  },

  /** Who hasn't been told of a failure yet, reads why. */
  async send(path: string, isTold?: boolean) {
    if (this.isDeleted) return false
    const sent = this.getRecipeData()
    const answer = await http.post(path, toContentBody(sent, this.contentId))
    const isDone = answer.code === 0 || (path === PUBLISHING && isUnanswered(answer) && (await this.hasAppeared()))
    if (!isDone && !isTold) message(answer.msg)
    // The author may have typed on meanwhile, and sees that here, unless it has been given up.
    if (isDone) showEverywhere(this.getUnsaved() ? this.getRecipeData() : sent, this.contentId)
    return isDone
  },

  /** Whether the service has published it, though the answer was lost. */
  async hasAppeared() {
    return this.getRecipeData().get('state') !== PUBLISHED && (await isPublic(this.contentId))
  },

  /** Names what the service does not have yet; "" when it has everything. */
  getUnsaved() {
    return this.isDeleted ? '' : this.saver.getUnsaved()
  },

  // The whole recipe

  /** The author has come from the page that shows the recipe. */
  isAboveItsPage() {
    return isPageOf(this.contentId, page.getCurrentRoutes().at(-2))
  },

  /** Gives whether the service has published it. */
  async publishData() {
    const isPublished = await this.saver.run(() => this.send(PUBLISHING))
    if (!isPublished) return false
    endPublishTip()
    this.setRecipeData(this.getRecipeData().set('state', PUBLISHED))
    return true
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    // A save that comes after it finds nothing to save.
    const send = () =>
      this.saver.run(async () => {
        this.isDeleted = await deleteRecipe(this.contentId)
        if (this.isDeleted) this.saver.giveUp()
        return this.isDeleted
      })
    askAndDelete(this, DELETION, send, this.isAboveItsPage() ? 2 : 1)
  },
})
export type recipeEditModel = InstanceType<typeof recipeEditModel>
