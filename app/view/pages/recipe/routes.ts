import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const recipeRoutes = {
  'collection/(:num)': placeholder,
  'collection/(:num)/recipe': placeholder,
  allRecipeCollection: placeholder,
  'activity/recipe/collection': placeholder,
  'recipe/(:num)': lazy(() => import('./detail/RecipeDetailController').then((m) => m.RecipeDetailController)),
  'recipe/(:num)/edit': membersOnly(placeholder),
  'recipe/firstEdit': membersOnly(placeholder),
  'recipe/(:num)/step': lazy(() => import('./step/RecipeStepController').then((m) => m.RecipeStepController)),
}
