import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { emptyRecipe, type RecipeFields } from './recipe'
import { loadRecipe } from './recipeService'

/**
 * Loads a recipe and shares it between all of its open screens, so that they show the amounts of the ingredients for
 * the same number of servings.
 */
export class RecipeStore {
  record: LoadedRecord<RecipeFields>
  /** Number of servings that the user has chosen. "" for the amounts as the author wrote them. */
  private servings = ''

  constructor(owner: ListOwner, contentId: string) {
    this.record = new LoadedRecord(owner, (get) => loadRecipe(get, contentId, this.servings))
  }

  /** Returns `emptyRecipe` until the recipe is loaded, and after it was deleted. */
  get() {
    const recipe = this.record.get()
    return recipe.isEmpty() ? emptyRecipe : recipe
  }

  /**
   * Makes the next load return the amounts as the author wrote them, not for the number of servings that the user has
   * chosen.
   */
  resetServings() {
    this.servings = ''
  }

  /**
   * Loads the recipe with the amounts for `newServings` servings. Without this number, reloads the recipe for the
   * servings on screen. Resolves to true on success.
   */
  async fetch(newServings?: string): Promise<boolean> {
    this.servings = newServings ?? this.servings
    const isLoaded = await (newServings ? this.record.fetchOnTap() : this.record.fetch())
    if (!isLoaded) this.servings = this.get().get('servings')
    return isLoaded
  }
}

export const getRecipeStore = createSharedStateGetter((owner, contentId) => new RecipeStore(owner, contentId))
