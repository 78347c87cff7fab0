import type { ContentRow } from '@/components/content/contentItem'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { ContentType } from '@/core/router/getPageType'
import { type IsNew, sendOnce } from '@/core/sending/sendOnce'

interface Written {
  image?: string
  summary?: string
  tip?: string
  material?: unknown[]
  step?: unknown[]
}

/** Finds a new recipe of the user's in which nothing has been written. An older one may belong to a tribe. */
async function findBlankRecipe(isNew: IsNew) {
  const drafts = await ask.onTap<ContentRow[] | null>('/v2/client/getDraft', { pageIndex: 0, pageSize: 10 })
  if (drafts === undefined) return
  const isNameless = ({ type, coverTitle, createTime }: ContentRow) =>
    type === ContentType.RECIPE && !coverTitle && isNew(createTime)
  const nameless = drafts?.find(isNameless)
  if (!nameless) return null
  const { contentId } = nameless
  const answer = await ask.onTap<{ recipe?: Written }>('/recipe/get', { contentId })
  if (!answer?.recipe) return
  const { image, summary, tip, material, step } = answer.recipe
  return image || summary || tip || material?.length || step?.length ? null : contentId
}

/** Begins a recipe, once, and gives its id. After a failure, of which the user has read by then, it gives 0. */
export async function beginRecipe() {
  const begun = await sendOnce('recipe', { send: () => http.post<number>('/recipe/add'), find: findBlankRecipe })
  return begun?.data ?? 0
}

/** Leaves nothing of a recipe that was begun and isn't written: no draft without a name. */
export function dropRecipe(contentId: number) {
  if (contentId) http.post('/recipe/del', { contentId })
}
