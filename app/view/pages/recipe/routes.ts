import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const recipeRoutes = {
  'collection/(:num)': placeholder,
  'collection/(:num)/recipe': placeholder,
  allRecipeCollection: placeholder,
  'activity/recipe/collection': placeholder,
  'recipe/(:num)': lazy(() => import('./detail/RecipeDetailController').then((m) => m.RecipeDetailController)),
  'recipe/(:num)/edit': membersOnly(
    lazy(() => import('./edit/RecipeEditController').then((m) => m.RecipeEditController)),
  ),
  'recipe/firstEdit': membersOnly(
    lazy(() => import('./firstEdit/RecipeFirstEditController').then((m) => m.RecipeFirstEditController)),
  ),
  'recipe/(:num)/step': lazy(() => import('./step/RecipeStepController').then((m) => m.RecipeStepController)),
}
