import { List } from 'immutable'
import { closeLoading, openLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { patchRow, rowsOf } from '@/core/list/rows'
import { TaskQueue } from '@/core/list/TaskQueue'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'
import { createStep, emptyRecipe, type Recipe, type RecipeMembers, toContentBody, withStep } from './recipe'
import { deleteRecipe, loadRecipe, makeShareCard } from './recipeService'
import type { MaterialTip } from './recipeTypes'

/** The recipe that the screen's address names, while its author writes it. Every change is saved at once. */
export const recipeEditModel = Models.createClass({
  contentId: '',
  /** Empty until it has been loaded: no other screen's copy will do, its amounts may be for other servings. */
  recipeData: emptyRecipe,
  /** The ingredients that are usual in the recipe's category. */
  materialTips: List<Immutable<MaterialTip>>(),
  tipsClassifyId: slot<number | undefined>(),
  /** The service does not have the newest state: it has refused it, or not answered yet. `save` tries again. */
  isUnsaved: false,
  saves: slot<TaskQueue>(),
  waitingSave: slot<Promise<boolean> | undefined>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.saves = new TaskQueue()
    this.publishData = oneAtATime(this.publishData.bind(this))
  },

  getRecipeData() {
    return this.recipeData
  },

  async fetch() {
    const { recipe, msg } = await loadRecipe(this.contentId)
    if (!recipe) return message(msg)
    this.recipeData = withStep(recipe)
    this.fetchMaterialTip()
    this.change()
  },

  /** Asks once for each category that is chosen. */
  async fetchMaterialTip() {
    const classifyId = this.recipeData.get('classify').get(2)?.get('classifyId')
    if (!classifyId || classifyId === this.tipsClassifyId) return
    this.tipsClassifyId = classifyId
    const { code, data } = await http.get<{ data: MaterialTip[] }>('/recipe/getmaterialtip', { classifyId })
    if (code !== 0 || classifyId !== this.tipsClassifyId) return
    this.materialTips = toImmutable(data.data)
    this.change()
  },

  recipeDataOnChange<Field extends keyof RecipeMembers>(field: Field, value: RecipeMembers[Field]) {
    this.setRecipe(this.recipeData.set(field, value))
    this.fetchMaterialTip()
    this.save()
  },

  /** Changes the step with the key: when its picture has been uploaded, it may stand elsewhere. */
  stepDataOnChange(key: RowKey, field: 'text' | 'image', value: string) {
    const steps = rowsOf(
      () => this.recipeData.get('step'),
      (rows) => this.setRecipe(this.recipeData.set('step', rows)),
    )
    patchRow(steps, key, (step) => step.set(field, value))
    this.save()
  },

  delStepData(key: RowKey) {
    this.setRecipe(this.recipeData.update('step', (steps) => steps.filter((step) => step.get('key') !== key)))
    this.save()
  },

  /** Adds a step for each picked picture. Each is saved when its picture has been uploaded. */
  appendStepImages(uris: string[]) {
    const steps = this.recipeData.get('step')
    const last = steps.last()
    const isLastUsed = last?.get('text') || last?.get('image') || last?.get('localUri')
    const pictured = uris.map((uri) => createStep(uri))
    this.setRecipe(this.recipeData.set('step', (isLastUsed ? steps : steps.butLast()).concat(pictured)))
  },

  setRecipe(recipe: Recipe) {
    this.recipeData = withStep(recipe)
    this.change()
  },

  /** Saves the recipe as it is now. While a save is on its way the next one waits, and takes all later changes along. */
  save() {
    this.isUnsaved = true
    this.waitingSave ??= this.saves.run(() => {
      this.waitingSave = undefined
      return this.send('/recipe/mod')
    })
    return this.waitingSave
  },

  async send(path: string) {
    // What was never loaded would replace the recipe by an empty one.
    if (!this.recipeData.get('contentId')) return false
    const isSaved = await tell(path, toContentBody(this.recipeData, this.contentId))
    if (isSaved) this.isUnsaved = this.waitingSave !== undefined
    this.change()
    return isSaved
  },

  /** `done` gets the author's id, once the service has published the recipe. */
  async publishData(done: (clientId: number) => void) {
    openLoading()
    const isPublished = await this.saves.run(() => this.send('/recipe/publish'))
    closeLoading()
    if (isPublished) done(this.recipeData.get('clientId'))
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    deleteRecipe({ contentId: this.contentId, isOnTop: () => this.isOnTop() })
  },
})
export type recipeEditModel = InstanceType<typeof recipeEditModel>
