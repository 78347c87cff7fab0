import type { ContentRow } from '@/components/content/contentItem'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/http/sendOnce'
import { ContentType } from '@/core/list/getPageType'

/** The newest draft that has no name yet: the one that has just been begun. */
async function findNameless() {
  const drafts = await ask.onTap<ContentRow[] | null>('/v2/client/getDraft', { pageIndex: 0, pageSize: 10 })
  if (drafts === undefined) return
  return drafts?.find(({ type, coverTitle }) => type === ContentType.RECIPE && !coverTitle)?.contentId ?? null
}

/** Begins a recipe, once, and gives its id. After a failure, of which the user has read by then, it gives nothing. */
export async function beginRecipe() {
  const begun = await sendOnce('recipe', { send: () => http.post<number>('/recipe/add'), find: findNameless })
  return begun?.data
}
