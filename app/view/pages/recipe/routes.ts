import { placeholder } from '@/view/placeholder'

export const recipeRoutes = {
  'collection/(:num)': placeholder,
  'collection/(:num)/recipe': placeholder,
  allRecipeCollection: placeholder,
  'activity/recipe/collection': placeholder,
  'recipe/(:num)': placeholder,
  'recipe/(:num)/edit': placeholder,
  'recipe/firstEdit': placeholder,
  'recipe/(:num)/step': placeholder,
}
