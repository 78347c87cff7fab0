import type { ModelMembers } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { onUserLeave } from '@/core/session/userState'
import { emptyRecipe, type RecipeFields } from './recipe'
import { loadRecipe } from './recipeService'

/** A recipe as all its open screens show it: with its amounts for the same servings. */
export class SharedRecipe {
  /** One for each open screen. */
  models = new Set<Pick<ModelMembers, 'change'>>()
  record: LoadedRecord<RecipeFields>
  /** The servings on screen, or those whose amounts are on their way. "" is what the author wrote. */
  private servings = ''
  private load: typeof ask | typeof ask.onTap = ask
  private latest?: Promise<boolean>

  constructor(contentId: string) {
    this.record = new LoadedRecord(this, () => loadRecipe(contentId, this.servings, this.load))
    this.record.set(emptyRecipe)
  }

  /** Loads the recipe for so many servings, or again for those on screen. Resolves when their amounts are there. */
  async fetch(wanted?: string): Promise<boolean> {
    this.servings = wanted ?? this.servings
    this.load = wanted ? ask.onTap : ask
    const loading = this.record.fetch()
    this.latest = loading
    const isLoaded = await loading
    if (loading !== this.latest) return this.latest
    if (!isLoaded) this.servings = this.record.get().get('servings')
    return isLoaded
  }

  change() {
    for (const model of this.models) model.change()
  }
}

/** What any screen has shown: the next one begins with it. */
const recipes = new Map<string, SharedRecipe>()
// They carry the user's likes.
onUserLeave(() => recipes.clear())

export function shareRecipe(contentId: string) {
  const shared = recipes.get(contentId) ?? new SharedRecipe(contentId)
  recipes.set(contentId, shared)
  return shared
}
