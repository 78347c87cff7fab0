import { lazy, membersOnly, singleInstance } from '@/core/page/routerTable'

export const recipeRoutes = {
  'collection/(:num)': lazy(() => import('./collection/CollectionController').then((m) => m.CollectionController)),
  'collection/(:num)/recipe': lazy(() =>
    import('./ownCollection/CollectionRecipeController').then((m) => m.CollectionRecipeController),
  ),
  allRecipeCollection: lazy(() =>
    import('./allCollections/AllRecipeCollectionController').then((m) => m.AllRecipeCollectionController),
  ),
  'activity/recipe/collection': lazy(() =>
    import('./allCollections/CollectionActivityController').then((m) => m.CollectionActivityController),
  ),
  'recipe/(:num)': lazy(() => import('./detail/RecipeDetailController').then((m) => m.RecipeDetailController)),
  'recipe/(:num)/edit': singleInstance(
    membersOnly(lazy(() => import('./edit/RecipeEditController').then((m) => m.RecipeEditController))),
  ),
  'recipe/firstEdit': membersOnly(
    lazy(() => import('./firstEdit/RecipeFirstEditController').then((m) => m.RecipeFirstEditController)),
  ),
  'recipe/(:num)/step': lazy(() => import('./step/RecipeStepController').then((m) => m.RecipeStepController)),
}
