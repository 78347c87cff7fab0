import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Recipe } from '../recipe'

/** Opens the page with the answered questions about the recipe, where users can also ask new ones. */
export function openRecipeQuestions(recipe: Recipe) {
  page.markCurrentRoute()
  page.go(
    withQuery('/recipeQuestion', {
      recipeContentId: recipe.get('contentId'),
      contentRecipeStepId: '',
      clientId: recipe.get('clientId'),
    }),
  )
}
