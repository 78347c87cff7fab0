import type { Page } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import type { RecipeMenu } from '@/view/shared/recipeMenu'
import type { MenuWords } from './CollectionEditForm'

/** So many of the user's lists are searched for a new one whose answer was lost. */
const PAGE_SIZE = 50

/** An empty list of this name is as good as the new one. */
async function findMenu({ title }: MenuWords) {
  const menus = await ask.onTap<Page<RecipeMenu> | null>('/collection/getMenu', { pageIndex: 0, pageSize: PAGE_SIZE })
  if (menus === undefined) return
  return menus?.data.find((menu) => menu.coverTitle === title && !menu.totalNum)?.contentId ?? null
}

/** The recipe lists of the user's own. */
export const recipeMenuModel = Models.createClass({
  /** Creates a list and gives its id. After a failure, of which the user has read, it gives nothing. */
  async addMenu({ title, introduce }: MenuWords) {
    const menu = { title, introduce }
    const sent = await sendOnce<number, MenuWords>('recipe list', {
      words: menu,
      // The next one is another list, and changes nothing in this one.
      title,
      send: () => http.post('/collection/addMenu', menu),
      find: (_isNew, words) => findMenu(words),
    })
    return sent?.data
  },
})
export type recipeMenuModel = InstanceType<typeof recipeMenuModel>
