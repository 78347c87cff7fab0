import { confirm } from '@/core/dialog/confirm'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { toRecipe } from './recipe'
import type { RecipeRecord } from './recipeTypes'

/** The recipe with its amounts for so many servings, or as its author wrote it. A refusal gives only the reason. */
export async function loadRecipe(contentId: string, servings = '', get = http.get) {
  const params = { contentId, quantity: servings }
  const { code, msg, data } = await get<{ recipe?: RecipeRecord }>('/recipe/get', params)
  return { recipe: code === 0 ? toRecipe(data?.recipe, servings) : undefined, msg }
}

/** The answer's `data` is the address of a picture to share. */
export const makeShareCard = (contentId: string) => http.post<string>('/content/makeShareCard', { contentId })

export const deleteRecipe = (contentId: string) => tell('/recipe/del', { contentId })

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
