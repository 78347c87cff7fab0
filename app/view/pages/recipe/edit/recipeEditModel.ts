import { List } from 'immutable'
import { hidePublishTip } from '@/components/content/tipCountModel'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { mountedLists } from '@/core/list/mountedLists'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { AutoSave } from '@/view/shared/AutoSave'
import { confirmAndDelete } from '@/view/shared/deletion'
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
  isRecipePage,
  loadRecipe,
  makeShareCard,
  PUBLISHED_STATE,
} from '../recipeService'
import type { MaterialTip } from '../recipeTypes'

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

/**
 * Returns whether two versions of a recipe have the same content. Ignores keys, ids and empty fields: the server adds
 * them to new ingredients and steps.
 */
function isSameContent(one: unknown, other: unknown): boolean {
  if (!isObject(one) || !isObject(other)) return one === other
  if (Array.isArray(one) && one.length !== other.length) return false
  const names = Object.keys({ ...one, ...other }).filter((name) => !/^key$|Id$/.test(name))
  return names.every((name) => isSameContent(one[name] || '', other[name] || ''))
}
const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/** The recipe that the user is editing; its id is in the page's URL. Every change is saved automatically. */
export const recipeEditModel = Models.createClass({
  contentId: '',
  /**
   * Empty until the recipe is loaded. Not shared with the recipe's page (see `RecipeStore`): that may have the amounts
   * for another number of servings.
   */
  recipe: declareField<LoadedRecord<RecipeFields>>(),
  /** Ingredients to suggest for the recipe's category. */
  materialTips: List<Immutable<MaterialTip>>(),
  tipsClassifyId: declareField<number | undefined>(),

  saver: declareField<AutoSave>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.recipe = new LoadedRecord(this, async (get) => {
      const recipe = await this.saver.load(() => loadRecipe(get, this.contentId))
      if (!recipe) return
      this.fetchMaterialTip(recipe.classify[2]?.classifyId)
      return addPlainStepIfNone(recipe)
    })
    this.saver = new AutoSave(this, {
      name: `recipe ${this.contentId}`,
      getFields: () => toEditableFields(this.recipe.get()),
      send: (isRetry) => this.send('/recipe/mod', isRetry),
    })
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

  /** Shows what the user has changed on another device since the recipe was loaded. */
  async refresh() {
    if (this.saver.describeUnsaved()) return
    const shown = this.getRecipeData()
    const latest = toImmutable(await loadRecipe(fetchData, this.contentId))
    // Ignore the response if the user has changed something here meanwhile.
    if (!latest || this.getRecipeData() !== shown) return
    if (!isSameContent(toEditableFields(latest), toEditableFields(shown))) this.setRecipeData(latest)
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

  recipeDataOnChange(changes: Partial<ImmutableRecipeFields>) {
    if (!this.isLoaded()) return
    this.setRecipeData(this.getRecipeData().merge(changes))
    this.saver.save()
    this.fetchMaterialTip(this.getRecipeData().get('classify').get(2)?.get('classifyId'))
  },

  /** Finds the step by its key: steps may have moved while a picture was being uploaded. */
  stepDataOnChange(key: RowKey, field: 'text' | 'image', value: string) {
    const change = (step: Immutable<StepItem>) => (step.get('key') === key ? step.set(field, value) : step)
    this.recipeDataOnChange({ step: this.getRecipeData().get('step').map(change) })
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

  /** Sends the whole recipe. Depending on `path`, the server saves or publishes it. */
  async send(path: string, hasSeenError?: boolean) {
    const sent = this.getRecipeData()
    const response = await http.post(path, toRequestBody(sent, this.contentId))
    const isDone = response.code === 0
    if (!isDone && !hasSeenError) message(response.msg)
    // `updateRecipeInLists` also updates the recipe in this editor. If there are unsaved changes, pass the current
    // texts: the user may have typed more since the request, and that would be overwritten.
    if (isDone) updateRecipeInLists(this.saver.describeUnsaved() ? this.getRecipeData() : sent, this.contentId)
    return isDone
  },

  isOpenedFromRecipePage() {
    return isRecipePage(this.contentId, page.getCurrentRoutes().at(-2))
  },

  async publishData() {
    const isPublished = await this.saver.runAfterSaves(() => this.send('/recipe/publish'))
    if (!isPublished) return false
    hidePublishTip()
    this.setRecipeData(this.getRecipeData().set('state', PUBLISHED_STATE))
    return true
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    const send = () =>
      this.saver.runAfterSaves(async () => {
        const isDeleted = await deleteRecipe(this.contentId)
        if (isDeleted) this.saver.discardUnsaved()
        return isDeleted
      })
    confirmAndDelete(this, DELETE_CONFIRMATION_TEXT, send, this.isOpenedFromRecipePage() ? 2 : 1)
  },
})
export type recipeEditModel = InstanceType<typeof recipeEditModel>
