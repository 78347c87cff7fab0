import { confirm } from '@/core/dialog/confirm'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { everywhere } from '@/core/list/everywhere'
import { page } from '@/core/page/page'
import { toRecipe } from './recipe'
import type { RecipeRecord } from './recipeTypes'

/** The recipe with its amounts for so many servings, or as its author wrote it; nothing after a failure. */
export async function loadRecipe(contentId: string, servings = '', load: typeof ask | typeof ask.onTap = ask) {
  const answer = await load<{ recipe?: RecipeRecord } | null>('/recipe/get', { contentId, quantity: servings })
  return toRecipe(answer?.recipe, servings)
}

/** The answer's `data` is the address of a picture to share. */
export const makeShareCard = (contentId: string) => http.post<string>('/content/makeShareCard', { contentId })

/** Gives whether the service has deleted it. */
export async function deleteRecipe(contentId: string) {
  const isDeleted = await tell('/recipe/del', { contentId })
  if (isDeleted) everywhere.remove({ contentId })
  return isDeleted
}

interface Deletion {
  send(): Promise<boolean>
  isOnTop(): boolean
  /** How many screens show the recipe. */
  screens?: number
}

/** Asks the author, deletes the recipe by `send` and leaves its screens. */
export function askAndDelete({ send, isOnTop, screens = 1 }: Deletion) {
  confirm('确认删除该食谱，不可回退操作？！', async () => {
    if (!(await withLoading(send()))) return
    message('删除成功')
    if (isOnTop()) page.back(screens)
  })
}
