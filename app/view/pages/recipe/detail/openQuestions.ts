import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import type { Recipe } from '../recipe'

/** Opens what people have asked about the recipe, where they can ask too. */
export function openQuestions(recipe: Recipe) {
  page.markCurrentRoute()
  page.go(
    withQuery('/recipeQuestion', {
      recipeContentId: recipe.get('contentId'),
      contentRecipeStepId: '',
      clientId: recipe.get('clientId'),
    }),
  )
}
