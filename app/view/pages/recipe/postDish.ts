import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Recipe } from './recipe'

/** Lets a logged-in user post a dish made from the recipe. */
export function postDish(recipe: Recipe) {
  const title = recipe.get('coverTitle')
  const args = { parentContentId: recipe.get('contentId'), parentTitle: title, clientId: recipe.get('clientId'), title }
  page.checkLogin(() => page.go(withQuery('/dish/edit', args)))
}
