import { List } from 'immutable'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { patchRow, rowsOf } from '@/core/list/rows'
import { TaskQueue } from '@/core/list/TaskQueue'
import { location } from '@/core/page/location'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { createStep, emptyRecipe, type RecipeMembers, toContentBody, withStep } from '../recipe'
import { askAndDelete, deleteRecipe, loadRecipe, makeShareCard } from '../recipeService'
import type { MaterialTip } from '../recipeTypes'

type Store = () => Promise<boolean>

/** The recipe that the screen's address names, while its author writes it. Every change is saved at once. */
export const recipeEditModel = Models.createClass({
  contentId: '',
  /** Empty until it has been loaded: no other screen's copy will do, its amounts may be for other servings. */
  recipeData: emptyRecipe,
  /** The last load was refused or never answered. */
  hasFailed: false,
  isDeleted: false,
  /** The ingredients that are usual in the recipe's category. */
  materialTips: List<Immutable<MaterialTip>>(),
  tipsClassifyId: slot<number | undefined>(),

  /** The service does not have the newest state: it has refused it, or not answered yet. `save` tries again. */
  isUnsaved: false,
  saves: slot<TaskQueue>(),
  waitingSave: slot<Promise<boolean> | undefined>(),
  /** Gives whether the newest state has been saved. */
  lastSave: slot<Promise<boolean>>(),
  /** What waits for each picture that the service doesn't have yet, or sends it again. */
  unstored: slot<Map<RowKey, Store>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.saves = new TaskQueue()
    this.lastSave = Promise.resolve(true)
    this.unstored = new Map()
  },

  getRecipeData() {
    return this.recipeData
  },

  async fetch() {
    const { recipe, msg } = await loadRecipe(this.contentId)
    this.hasFailed = !recipe
    if (recipe) {
      this.recipeData = withStep(recipe)
      this.fetchMaterialTip()
    } else {
      message(msg)
    }
    this.change()
  },

  /** Asks once for each category that is chosen. */
  async fetchMaterialTip() {
    const classifyId = this.recipeData.get('classify').get(2)?.get('classifyId')
    if (!classifyId || classifyId === this.tipsClassifyId) return
    this.tipsClassifyId = classifyId
    const { code, data } = await http.get<{ data?: MaterialTip[] }>('/recipe/getmaterialtip', { classifyId })
    if (code !== 0 || classifyId !== this.tipsClassifyId) return
    this.materialTips = toImmutable(data?.data ?? [])
    this.change()
  },

  // Changes

  recipeDataOnChange(changes: Partial<RecipeMembers>) {
    this.recipeData = withStep(this.recipeData.merge(changes))
    this.fetchMaterialTip()
    this.save()
  },

  /** Changes the step with the key: when its picture has been uploaded, it may stand elsewhere. */
  stepDataOnChange(key: RowKey, field: 'text' | 'image', value: string) {
    const steps = rowsOf(
      () => this.recipeData.get('step'),
      (rows) => {
        this.recipeData = this.recipeData.set('step', rows)
      },
    )
    patchRow(steps, key, (step) => step.set(field, value))
    this.save()
  },

  delStepData(key: RowKey) {
    this.recipeDataOnChange({ step: this.recipeData.get('step').filter((step) => step.get('key') !== key) })
  },

  /** Adds a step for each picked picture. Each is saved when its picture has been uploaded. */
  appendStepImages(uris: string[]) {
    const steps = this.recipeData.get('step')
    const last = steps.last()
    const isLastUsed =
      !last || last.get('text') || last.get('image') || last.get('localUri') || this.unstored.has(last.get('key'))
    const pictured = uris.map((uri) => createStep(uri))
    this.recipeData = withStep(this.recipeData.set('step', (isLastUsed ? steps : steps.butLast()).concat(pictured)))
    this.change()
  },

  // Saving

  /** Saves the recipe as it is now. While a save is on its way the next one waits, and takes all later changes along. */
  save() {
    this.isUnsaved = true
    this.waitingSave ??= this.saves.run(() => {
      this.waitingSave = undefined
      return this.send('/recipe/mod')
    })
    this.lastSave = this.waitingSave
    this.change()
    return this.waitingSave
  },

  async send(path: string) {
    // What was never loaded would replace the recipe by an empty one.
    if (!this.recipeData.get('contentId') || this.isDeleted) return false
    const isSaved = await tell(path, toContentBody(this.recipeData, this.contentId))
    if (isSaved) this.isUnsaved = this.waitingSave !== undefined
    this.change()
    return isSaved
  },

  /** The tile of a picture tells that the service doesn't have it, or has it now. */
  setUnstored(key: RowKey, store?: Store) {
    if (store) this.unstored.set(key, store)
    else this.unstored.delete(key)
    this.change()
  },

  /** Names what the service does not have yet; "" when it has everything. */
  getUnsaved() {
    if (this.isDeleted) return ''
    const pictures = this.unstored.size ? [`${this.unstored.size}张图片`] : []
    return [...pictures, ...(this.isUnsaved ? ['最新修改'] : [])].join('和')
  },

  /** Waits for what is on its way and sends again what has failed. Gives whether the service has everything then. */
  async store() {
    const pictures = await Promise.all(Array.from(this.unstored.values(), (store) => store()))
    const isSaved = (await this.lastSave) || (await this.save())
    return isSaved && pictures.every(Boolean)
  },

  /** The author leaves without what the service doesn't have. */
  giveUp() {
    this.unstored.clear()
    this.isUnsaved = false
    this.change()
  },

  // The whole recipe

  /** The author has come from the page that shows the recipe. */
  isAboveItsPage() {
    const below = page.getCurrentRoutes().at(-2)
    return below?.name === 'recipe/(:num)' && location.getSegment(1, below.params?.url) === this.contentId
  },

  /** Gives whether the service has published it. */
  publishData() {
    return this.saves.run(() => this.send('/recipe/publish'))
  },

  fetchCard() {
    return makeShareCard(this.contentId)
  },

  deleteRecipeData() {
    askAndDelete({
      isOnTop: () => this.isOnTop(),
      screens: this.isAboveItsPage() ? 2 : 1,
      // A save that comes after it finds nothing to save.
      send: () =>
        this.saves.run(async () => {
          this.isDeleted = await deleteRecipe(this.contentId)
          return this.isDeleted
        }),
    })
  },
})
export type recipeEditModel = InstanceType<typeof recipeEditModel>
