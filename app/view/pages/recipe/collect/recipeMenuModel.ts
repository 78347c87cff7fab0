import { getPageRows, type PaginatedResponse } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { sendOnce } from '@/core/sending/sendOnce'
import type { RecipeMenu } from '@/view/shared/recipeMenu'
import type { RecipeListTexts } from './CollectionEditForm'

const LISTS_PER_REQUEST = 50

/**
 * Checks whether the server has created a list although the response was lost. An older list with the same title
 * counts, too, if it's empty: the user can use it just as well. Resolves to its id, to null if there is none, or to
 * undefined if the lists can't be loaded.
 */
async function fetchCreatedMenuId({ title }: RecipeListTexts) {
  const menus = await fetchData.onTap<PaginatedResponse<RecipeMenu> | null>('/collection/getMenu', {
    pageIndex: 0,
    pageSize: LISTS_PER_REQUEST,
  })
  if (menus === undefined) return
  // The server may have removed spaces around the title.
  const isThis = (menu: RecipeMenu) => menu.coverTitle?.trim() === title.trim() && !menu.totalNum
  return getPageRows(menus).find(isThis)?.contentId ?? null
}

/** Creates recipe lists, which the API calls menus. */
export const recipeMenuModel = Models.createClass({
  /** Creates a list. Resolves to its id, or to undefined if that failed and the user has seen an error message. */
  async addMenu({ title, introduce }: RecipeListTexts) {
    const menu = { title, introduce }
    const sent = await sendOnce<number, RecipeListTexts>('recipe list', {
      content: menu,
      // If the response is lost and the user changes the text before trying again, a message quotes this title to say
      // that the first list was already created.
      title,
      send: () => http.post('/collection/addMenu', menu),
      find: (_isNew, words) => fetchCreatedMenuId(words),
    })
    return sent?.data
  },
})
export type recipeMenuModel = InstanceType<typeof recipeMenuModel>
