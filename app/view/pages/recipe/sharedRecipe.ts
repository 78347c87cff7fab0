import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { emptyRecipe, type RecipeFields } from './recipe'
import { loadRecipe } from './recipeService'

/** A recipe as all its open screens show it: with its amounts for the same servings. */
export class SharedRecipe {
  record: LoadedRecord<RecipeFields>
  /** The servings on screen, or those whose amounts are on their way. "" is what the author wrote. */
  private servings = ''

  constructor(owner: Owner, contentId: string) {
    this.record = new LoadedRecord(owner, (get) => loadRecipe(get, contentId, this.servings))
  }

  /** Without an id before it has come, and once it is deleted. */
  get() {
    const recipe = this.record.get()
    return recipe.isEmpty() ? emptyRecipe : recipe
  }

  /** The next load brings the amounts as the author wrote them. */
  forgetServings() {
    this.servings = ''
  }

  /** Loads the recipe for so many servings, or again for those on screen. Resolves when their amounts are there. */
  async fetch(wanted?: string): Promise<boolean> {
    this.servings = wanted ?? this.servings
    const isLoaded = await (wanted ? this.record.fetchOnTap() : this.record.fetch())
    if (!isLoaded) this.servings = this.get().get('servings')
    return isLoaded
  }
}

export const openRecipe = lasting((owner, contentId) => new SharedRecipe(owner, contentId))
