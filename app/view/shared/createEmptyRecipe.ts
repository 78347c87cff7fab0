import type { ContentRow } from '@/components/content/contentItem'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { ContentType } from '@/core/router/getPageType'
import { type RecordTimeCheck, sendOnce } from '@/core/sending/sendOnce'

interface RecipeContent {
  image?: string
  summary?: string
  tip?: string
  material?: unknown[]
  step?: unknown[]
}

/**
 * Called if the request for a new recipe got no response. Looks for the empty recipe that the server may have created,
 * and resolves to its id, to null if there is none, and to undefined if a request failed. Ignores empty recipes that
 * are older than the request.
 */
async function findEmptyRecipe(isNew: RecordTimeCheck) {
  const drafts = await fetchData.onTap<ContentRow[] | null>('/v2/client/getDraft', { pageIndex: 0, pageSize: 10 })
  if (drafts === undefined) return
  const isNameless = ({ type, coverTitle, createTime }: ContentRow) =>
    type === ContentType.RECIPE && !coverTitle && isNew(createTime)
  const nameless = drafts?.find(isNameless)
  if (!nameless) return null
  const { contentId } = nameless
  const response = await fetchData.onTap<{ recipe?: RecipeContent }>('/recipe/get', { contentId })
  if (!response?.recipe) return
  const { image, summary, tip, material, step } = response.recipe
  return image || summary || tip || material?.length || step?.length ? null : contentId
}

/**
 * Creates an empty recipe and resolves to its id. Retries don't create a second one. If the request fails, the user
 * sees an error message, and this resolves to 0.
 */
export async function createEmptyRecipe() {
  const created = await sendOnce('recipe', { send: () => http.post<number>('/recipe/add'), find: findEmptyRecipe })
  return created?.data ?? 0
}

/**
 * Deletes a recipe that was created but never filled in. Otherwise, it would stay among the user's drafts, without a
 * name.
 */
export function deleteEmptyRecipe(contentId: number) {
  if (contentId) http.post('/recipe/del', { contentId })
}
