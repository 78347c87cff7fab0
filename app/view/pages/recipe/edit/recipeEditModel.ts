import { List } from 'immutable'
import { hidePublishTip } from '@/components/content/tipCountModel'
import { declareField, Models } from '@/core/framework/createClass'
import { http, isResponseMissing } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { mountedLists } from '@/core/list/mountedLists'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { delay } from '@/core/util/delay'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { AutoSave } from '@/view/shared/AutoSave'
import { confirmAndDelete } from '@/view/shared/deletion'
import { FormDraft, type FormUpdater } from '@/view/shared/FormDraft'
import {
  addPlainStepIfNone,
  addStepIfNone,
  createStep,
  type ImmutableRecipeFields,
  type Recipe,
  type RecipeFields,
  type StepItem,
  toEditableFields,
  toRequestBody,
} from '../recipe'
import {
  DELETE_CONFIRMATION_TEXT,
  deleteRecipe,
  fetchIsPublished,
  isRecipePage,
  loadRecipe,
  makeShareCard,
  PUBLISHED_STATE,
} from '../recipeService'
import type { MaterialTip } from '../recipeTypes'

const PUBLISH_PATH = '/recipe/publish'
/** Saves wait at most this long, in ms, for the changes from another device. */
const REFRESH_TIMEOUT_MS = 5000

/**
 * Updates the recipe's title and cover in all open lists and pages. `image` is only replaced where it's a single
 * picture: in posts it's a list of pictures.
 */
function updateRecipeInLists(recipe: Recipe, contentId: string) {
  const title = recipe.get('title')
  const coverImage = recipe.get('coverImage')
  mountedLists.updateRecord({ contentId }, (row) => {
    // Steps have the recipe's `contentId`, too, but a picture of their own.
    const isStep = row.getIn(['contentRecipeStepId']) !== undefined
    if (isStep) return {}
    const image = row.getIn(['coverImage']) === undefined ? coverImage : recipe.get('image')
    return { title, coverTitle: title, coverImage, ...(typeof row.getIn(['image']) === 'string' && { image }) }
  })
}

/** The recipe that the user is editing; its id is in the page's URL. Every change is saved automatically. */
export const recipeEditModel = Models.createClass({
  contentId: '',
  /**
   * Empty until the recipe is loaded. Not shared with the recipe's page (see `RecipeStore`): that may have the amounts
   * for another number of servings.
   */
  recipe: declareField<LoadedRecord<RecipeFields>>(),
  isDeleted: false,
  /** Ingredients to suggest for the recipe's category. */
  materialTips: List<Immutable<MaterialTip>>(),
  tipsClassifyId: declareField<number | undefined>(),

  draft: declareField<FormDraft<RecipeFields>>(),
  saver: declareField<AutoSave<RecipeFields>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.recipe = new LoadedRecord(this, async (get) => {
      const recipe = await this.saver.load(() => loadRecipe(get, this.contentId))
      if (!recipe) return
      this.fetchMaterialTip(recipe.classify[2]?.classifyId)
      return addPlainStepIfNone(recipe)
    })
    this.draft = new FormDraft<RecipeFields>(`recipe ${this.contentId}`, this.recipe, toEditableFields)
    // Count a deleted recipe as saved: there is nothing left to save.
    const save = async (isRetry: boolean) => this.isDeleted || this.send('/recipe/mod', isRetry)
    this.saver = new AutoSave(this, this.draft, save)
  },

  getRecipeData() {
    return this.recipe.get()
  },
  setRecipeData(recipe: Recipe) {
    this.recipe.set(addStepIfNone(recipe))
  },

  fetch() {
    return this.recipe.fetch()
  },

  /**
   * Loads changes that the user has made on another device since the recipe was loaded. Saving and publishing wait for
   * this: they send the whole recipe, so they would undo these changes.
   */
  refresh() {
    return this.draft.saves.run(async () => {
      const changes = await this.draft.loadChangesFromElsewhere(async () => {
        const recipe = await Promise.race([loadRecipe(fetchData, this.contentId), delay(REFRESH_TIMEOUT_MS)])
        // Ignore the response while pictures are being uploaded: it lacks the new steps to which they belong.
        return this.saver.pendingPictures.size ? undefined : (recipe ?? undefined)
      })
      if (Object.keys(changes).length) this.setRecipeData(this.getRecipeData().merge(toImmutable(changes)))
    })
  },

  /** Loads the suggested ingredients for a category. */
  async fetchMaterialTip(classifyId?: number) {
    if (!classifyId || classifyId === this.tipsClassifyId) return
    this.tipsClassifyId = classifyId
    const tips = await fetchData.quietly<{ data?: MaterialTip[] }>('/recipe/getmaterialtip', { classifyId })
    if (!tips || classifyId !== this.tipsClassifyId) return
    this.materialTips = toImmutable(tips.data ?? [])
    this.change()
  },

  isLoaded() {
    return this.getRecipeData().has('contentId')
  },

  /**
   * Changes the recipe and saves it. If `isDone` is false, the user is still typing: the change is only stored on the
   * phone.
   */
  applyChange(change: FormUpdater<RecipeFields>, isDone: boolean) {
    if (!isDone) return this.draft.keep(change)
    this.setRecipeData(change(this.getRecipeData()))
    this.save()
  },

  recipeDataOnChange(changes: Partial<ImmutableRecipeFields>, isDone = true) {
    if (!this.isLoaded()) return
    this.applyChange((recipe) => recipe.merge(changes), isDone)
    this.fetchMaterialTip(this.getRecipeData().get('classify').get(2)?.get('classifyId'))
  },

  /** Finds the step by its key: steps may have moved while a picture was being uploaded. */
  stepDataOnChange(key: RowKey, field: 'text' | 'image', value: string, isDone = true) {
    const change = (step: Immutable<StepItem>) => (step.get('key') === key ? step.set(field, value) : step)
    this.applyChange((recipe) => recipe.update('step', (steps) => steps.map(change)), isDone)
  },

  delStepData(key: RowKey) {
    this.recipeDataOnChange({
      step: this.getRecipeData()
        .get('step')
        .filter((step) => step.get('key') !== key),
    })
  },

  /** Adds a step for each chosen picture. The steps are saved when their pictures are uploaded. */
  appendStepImages(uris: string[]) {
    const steps = this.getRecipeData().get('step')
    const last = steps.last()
    // Replace an empty last step, unless a picture is still being uploaded: the picture may belong to this step.
    const isLastUsed =
      !last || last.get('text') || last.get('image') || last.get('localUri') || this.saver.pendingPictures.size > 0
    const pictured = uris.map((uri) => createStep(uri))
    this.setRecipeData(this.getRecipeData().set('step', (isLastUsed ? steps : steps.butLast()).concat(pictured)))
  },

  save() {
    return this.saver.save()
  },

  /** Sends the whole recipe. Depending on `path`, the server saves or publishes it. */
  async send(path: string, hasSeenError?: boolean) {
    if (this.isDeleted) return false
    const sent = this.getRecipeData()
    const response = await http.post(path, toRequestBody(sent, this.contentId))
    const isDone =
      response.code === 0 || (path === PUBLISH_PATH && isResponseMissing(response) && (await this.wasPublishedAnyway()))
    if (!isDone && !hasSeenError) message(response.msg)
    // `updateRecipeInLists` also updates the recipe in this editor. If there are unsaved changes, pass the current
    // texts: the user may have typed more since the request, and that would be overwritten.
    if (isDone) updateRecipeInLists(this.describeUnsaved() ? this.getRecipeData() : sent, this.contentId)
    return isDone
  },

  /** Checks whether the server has published the recipe although the response was lost. */
  async wasPublishedAnyway() {
    return this.getRecipeData().get('state') !== PUBLISHED_STATE && (await fetchIsPublished(this.contentId))
  },

  /** Names the changes that the server doesn't have yet, e.g. "1张图片和最新修改". Returns "" if everything is saved. */
  describeUnsaved() {
    return this.isDeleted ? '' : this.saver.describeUnsaved()
  },

  isOpenedFromRecipePage() {
    return isRecipePage(this.contentId, page.getCurrentRoutes().at(-2))
  },

  async publishData() {
    const isPublished = await this.saver.runAfterSaves(() => this.send(PUBLISH_PATH))
    if (!isPublished) return false
    hidePublishTip()
    this.setRecipeData(this.getRecipeData().set('state', PUBLISHED_STATE))
    return true
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    // The recipe is deleted after the pending save has finished. Later saves see `isDeleted` and send nothing.
    const send = () =>
      this.saver.runAfterSaves(async () => {
        this.isDeleted = await deleteRecipe(this.contentId)
        if (this.isDeleted) this.saver.discardUnsaved()
        return this.isDeleted
      })
    confirmAndDelete(this, DELETE_CONFIRMATION_TEXT, send, this.isOpenedFromRecipePage() ? 2 : 1)
  },
})
export type recipeEditModel = InstanceType<typeof recipeEditModel>
