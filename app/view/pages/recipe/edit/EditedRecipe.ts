import { List } from 'immutable'
import { ask } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Owner } from '@/core/list/rows'
import { TaskQueue } from '@/core/list/TaskQueue'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { type Recipe, type RecipeFields, withNewStep, withStep } from '../recipe'
import { loadRecipe } from '../recipeService'
import type { MaterialTip } from '../recipeTypes'

interface Editor extends Owner {
  /** Names what the service doesn't have yet. */
  getUnsaved(): string
}

/** Those in the hands of their author, by their ids. */
const open = new Map<string, EditedRecipe>()
onUserLeave(() => open.clear())

/**
 * A recipe as all its open editors hold it. A link can open a second one above the first: whichever of them saves, it
 * saves what was written in both.
 */
export class EditedRecipe {
  /** Empty until it has been loaded: no other screen's copy will do, its amounts may be for other servings. */
  readonly record: LoadedRecord<RecipeFields>
  /** One at a time, whichever editor they come from. */
  readonly saves = new TaskQueue()
  /** The ingredients that are usual in the recipe's category. */
  materialTips = List<Immutable<MaterialTip>>()
  private tipsClassifyId?: number
  private editors = new Set<Editor>()

  constructor(private contentId: string) {
    this.record = new LoadedRecord(this, async (get) => {
      const recipe = await loadRecipe(get, contentId)
      if (!recipe) return
      this.fetchMaterialTip(recipe.classify[2]?.classifyId)
      // A picture on its way belongs to a step as it is now.
      if (this.isUnsaved()) this.record.setItem(this.record.get(), true)
      return withNewStep(recipe)
    })
  }

  static open(contentId: string, editor: Editor) {
    const recipe = open.get(contentId) ?? new EditedRecipe(contentId)
    open.set(contentId, recipe)
    recipe.editors.add(editor)
    return recipe
  }
  close(editor: Editor) {
    this.editors.delete(editor)
    if (!this.editors.size && open.get(this.contentId) === this) open.delete(this.contentId)
  }

  change() {
    for (const editor of this.editors) editor.change()
  }

  /** Loads what may have been changed elsewhere, unless the service doesn't have all that was written here. */
  async fetch() {
    return this.isUnsaved() || this.record.fetch()
  }
  private isUnsaved() {
    return [...this.editors].some((editor) => editor.getUnsaved() !== '')
  }

  /** Takes what the author has written. */
  write(recipe: Recipe) {
    // What is loaded meanwhile doesn't know it yet.
    this.record.setItem(withStep(recipe), true)
    this.fetchMaterialTip(recipe.get('classify').get(2)?.get('classifyId'))
  }

  /** Asks once for each category that is chosen. */
  private async fetchMaterialTip(classifyId?: number) {
    if (!classifyId || classifyId === this.tipsClassifyId) return
    this.tipsClassifyId = classifyId
    const tips = await ask.quietly<{ data?: MaterialTip[] }>('/recipe/getmaterialtip', { classifyId })
    if (!tips || classifyId !== this.tipsClassifyId) return
    this.materialTips = toImmutable(tips.data ?? [])
    this.change()
  }
}
