import type { Page } from '@/components/content/contentItem'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { lasting, useLasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { arrayMerge } from '@/core/util/arrayMerge'
import { isMarked } from '@/core/util/isMarked'
import { message } from '@/core/util/message'
import { TaskQueue } from '@/core/util/TaskQueue'
import type { RecipeMenu } from '@/view/shared/recipeMenu'

interface MenuList {
  data: RecipeMenu[]
  hasMore: boolean
  hasFailed?: boolean
}

const PAGE_SIZE = 10

/** The user's own recipe lists, each with whether one recipe is in it. */
export class CollectionMenuModel {
  list: MenuList = { data: [], hasMore: true }
  private taskQueue = new TaskQueue()

  constructor(
    private owner: Owner,
    private recipeId: string,
  ) {}

  /** Loads all lists again that are held, and one that has been created since. Gives whether they have come. */
  fetch() {
    return this.load(() => ({ kept: [], pageSize: Math.max(PAGE_SIZE, this.list.data.length + 1) }))
  }

  fetchMore() {
    return this.load(() => ({ kept: this.list.data, pageSize: PAGE_SIZE }))
  }

  addRecipeToMenu(menuId: number) {
    return http.post('/collection/addMenuComponent', { collectionContentId: menuId, contentId: this.recipeId })
  }

  delRecipeFromMenu(menuId: number) {
    return http.post('/collection/delMenuComponent', { collectionContentId: menuId, childContentId: this.recipeId })
  }

  /** Adds the recipe to the lists that lack it, and takes it out of the others. Gives whether all of that is done. */
  async toggle(menus: readonly RecipeMenu[]) {
    const answers = await Promise.all(
      menus.map(({ contentId, hasAdded }) =>
        hasAdded ? this.delRecipeFromMenu(contentId) : this.addRecipeToMenu(contentId),
      ),
    )
    // The user reads one reason, however many lists refuse.
    const refusal = answers.find(({ code }) => code !== 0)
    message(refusal?.msg)
    return !refusal
  }

  /** Puts the next page behind the lists that are kept. */
  private load(getPart: () => { kept: RecipeMenu[]; pageSize: number }) {
    return this.taskQueue.run(async () => {
      const { kept, pageSize } = getPart()
      const params = { contentId: this.recipeId, pageIndex: kept.length, pageSize }
      // Who tries again is told when there is no network.
      const get = this.list.hasFailed ? ask.onTap : ask
      const page = await get<Page<RecipeMenu>>('/collection/getMenu', params)
      if (page) {
        // A list that has been created meanwhile moves the last one held to the next page.
        const loaded = page.data.map((menu) => ({ ...menu, hasAdded: isMarked(menu.hasAdded) }))
        const data = arrayMerge(kept, loaded, 'contentId')
        this.list = { data, hasMore: page.data.length > 0 && data.length < page.count }
      } else this.list = { ...this.list, hasFailed: true }
      this.owner.change()
      return Boolean(page)
    })
  }
}

const openCollectionMenu = lasting((owner, recipeId) => new CollectionMenuModel(owner, recipeId))

/** One model for each recipe: its sheet opens again with the lists that it had. */
export const useCollectionMenuModel = (recipeId: string | number) => useLasting(openCollectionMenu, recipeId)
