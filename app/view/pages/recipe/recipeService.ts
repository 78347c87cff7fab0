import { http } from '@/core/http/http'
import type { Ask } from '@/core/list/LoadedRecord'
import { location } from '@/core/navigation/location'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { deleteRecord } from '@/view/shared/deletion'
import { toRecipe } from './recipe'
import type { RecipeRecord } from './recipeTypes'

type RecipeAnswer = { recipe?: RecipeRecord } | null

/** The `state` of a recipe that everybody sees. */
export const PUBLISHED = 2

/** The recipe with its amounts for so many servings, or as its author wrote it; nothing after a failure. */
export async function loadRecipe(get: Ask, contentId: string, servings = '') {
  const answer = await get<RecipeAnswer>('/recipe/get', { contentId, quantity: servings })
  return toRecipe(answer?.recipe, servings)
}

/** Whether everybody sees it, as far as the service answers. */
export async function isPublic(contentId: string) {
  const { data } = await http.get<RecipeAnswer>('/recipe/get', { contentId })
  return data?.recipe?.state === PUBLISHED
}

/** Of an open route: whether it is the recipe's own page. */
export const isPageOf = (contentId: string, route?: NavigationRoute) =>
  route?.name === 'recipe/(:num)' && location.getSegment(1, route.params?.url) === contentId

/** The answer's `data` is the address of a picture to share. */
export const makeShareCard = (contentId: string) => http.post<string>('/content/makeShareCard', { contentId })

export const DELETION = '确认删除该食谱，不可回退操作？！'

export const deleteRecipe = (contentId: string) => deleteRecord('/recipe/del', { contentId })
