import type { ModelMembers } from '@/core/framework/createClass'
import { onUserLeave } from '@/core/session/userState'
import { emptyRecipe } from './recipe'
import type { loadRecipe } from './recipeService'

/** A recipe as all its open screens show it: with its amounts for the same servings. */
export class SharedRecipe {
  recipe = emptyRecipe
  /** The servings on screen, or those whose amounts are on their way. "" is what the author wrote. */
  servings = ''
  lastRequest?: ReturnType<typeof loadRecipe>
  /** The last load was refused or never answered. */
  hasFailed = false
  /** One for each open screen. */
  models = new Set<Pick<ModelMembers, 'change'>>()

  change() {
    for (const model of this.models) model.change()
  }
}

/** What any screen has shown: the next one begins with it. */
const recipes = new Map<string, SharedRecipe>()
// They carry the user's likes.
onUserLeave(() => recipes.clear())

export function shareRecipe(contentId: string) {
  const shared = recipes.get(contentId) ?? new SharedRecipe()
  recipes.set(contentId, shared)
  return shared
}
