import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Recipe } from './recipe'

/** Opens the form to post photos of what the user has baked from the recipe. Guests have to log in first. */
export function openDishForm(recipe: Recipe) {
  const title = recipe.get('coverTitle')
  const args = { parentContentId: recipe.get('contentId'), parentTitle: title, clientId: recipe.get('clientId'), title }
  page.checkLogin(() => page.go(withQuery('/dish/edit', args)))
}
