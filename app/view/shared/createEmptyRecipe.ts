import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'

/** Creates an empty recipe. Resolves to its id, or to 0 if that failed and the user has seen an error message. */
export const createEmptyRecipe = async () => (await fetchData.post<number>('/recipe/add')) ?? 0

/**
 * Deletes a recipe that was created but never filled in. Otherwise, it would stay among the user's drafts, without a
 * name.
 */
export function deleteEmptyRecipe(contentId: number) {
  if (contentId) http.post('/recipe/del', { contentId })
}
