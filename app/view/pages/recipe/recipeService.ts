import { http } from '@/core/http/http'
import type { Ask } from '@/core/list/LoadedRecord'
import { deleteRecord } from '@/view/shared/deletion'
import { toRecipe } from './recipe'
import type { RecipeRecord } from './recipeTypes'

/** The recipe with its amounts for so many servings, or as its author wrote it; nothing after a failure. */
export async function loadRecipe(get: Ask, contentId: string, servings = '') {
  const answer = await get<{ recipe?: RecipeRecord } | null>('/recipe/get', { contentId, quantity: servings })
  return toRecipe(answer?.recipe, servings)
}

/** The answer's `data` is the address of a picture to share. */
export const makeShareCard = (contentId: string) => http.post<string>('/content/makeShareCard', { contentId })

export const DELETION = '确认删除该食谱，不可回退操作？！'

export const deleteRecipe = (contentId: string) => deleteRecord('/recipe/del', { contentId })
