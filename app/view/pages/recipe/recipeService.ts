import { http } from '@/core/http/http'
import type { FetchFunction } from '@/core/list/LoadedRecord'
import { location } from '@/core/navigation/location'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { deleteRecord } from '@/view/shared/deletion'
import { toRecipe } from './recipe'
import type { RecipeRecord } from './recipeTypes'

type RecipeResponse = { recipe?: RecipeRecord } | null

/** The `state` of a published recipe, which everybody can see. */
export const PUBLISHED_STATE = 2

/**
 * Loads a recipe with the amounts of its ingredients for a number of servings, or as the author wrote them if
 * `servings` is "". Resolves to undefined after a failure.
 */
export async function loadRecipe(get: FetchFunction, contentId: string, servings = '') {
  const response = await get<RecipeResponse>('/recipe/get', { contentId, quantity: servings })
  return toRecipe(response?.recipe, servings)
}

/** Whether the route is the page that shows the recipe, not its editor or its steps. */
export const isRecipePage = (contentId: string, route?: NavigationRoute) =>
  route?.name === 'recipe/(:num)' && location.getSegment(1, route.params?.url) === contentId

/** Creates a picture for sharing. The response's `data` is its URL. */
export const makeShareCard = (contentId: string) => http.post<string>('/content/makeShareCard', { contentId })

export const DELETE_CONFIRMATION_TEXT = '确认删除该食谱，不可回退操作？！'

export const deleteRecipe = (contentId: string) => deleteRecord('/recipe/del', { contentId })
