import { getPageRows, type PaginatedResponse } from '@/components/content/contentItem'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter, useSharedState } from '@/core/list/sharedState'
import { arrayMerge } from '@/core/util/arrayMerge'
import { message } from '@/core/util/message'
import { TaskQueue } from '@/core/util/TaskQueue'
import type { RecipeMenu } from '@/view/shared/recipeMenu'

interface LoadedRecipeLists {
  data: RecipeMenu[]
  hasMore: boolean
  hasFailed?: boolean
}

const PAGE_SIZE = 10

/** Loads the user's recipe lists, and adds a recipe to them or removes it. */
export class CollectionMenuModel {
  list: LoadedRecipeLists = { data: [], hasMore: true }
  private taskQueue = new TaskQueue()

  constructor(
    private owner: ListOwner,
    private recipeId: string,
  ) {}

  /**
   * Reloads the user's recipe lists. Loads one more than before, because the user may have created a list in the
   * meantime.
   */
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

  /**
   * Adds the recipe to those of the lists that lack it, and removes it from those that contain it. Resolves to true if
   * all requests succeed.
   */
  async toggle(menus: readonly RecipeMenu[]) {
    const responses = await Promise.all(
      menus.map(({ contentId, hasAdded }) =>
        hasAdded ? this.delRecipeFromMenu(contentId) : this.addRecipeToMenu(contentId),
      ),
    )
    // Show only one error message, even if several requests failed.
    const refusal = responses.find(({ code }) => code !== 0)
    message(refusal?.msg)
    return !refusal
  }

  /**
   * Loads a page of recipe lists, and appends them to `kept`. `getPart` is called only after earlier loads have
   * finished, because they change the number of loaded lists.
   */
  private load(getPart: () => { kept: RecipeMenu[]; pageSize: number }) {
    return this.taskQueue.run(async () => {
      const { kept, pageSize } = getPart()
      const params = { contentId: this.recipeId, pageIndex: kept.length, pageSize }
      // Show network errors only if the user retries after a failure.
      const get = this.list.hasFailed ? fetchData.onTap : fetchData
      const page = await get<PaginatedResponse<RecipeMenu> | null>('/collection/getMenu', params)
      const hasLoaded = page !== undefined
      if (hasLoaded) {
        // `arrayMerge` removes duplicates: if a list was created since the last request, the next page starts with a
        // list that is already loaded.
        const loaded = getPageRows(page).map((menu) => ({ ...menu, hasAdded: Boolean(menu.hasAdded) }))
        const data = arrayMerge(kept, loaded, 'contentId')
        this.list = { data, hasMore: data.length > kept.length && data.length !== page?.count }
      } else this.list = { ...this.list, hasFailed: true }
      this.owner.change()
      return hasLoaded
    })
  }
}

const getCollectionMenuModel = createSharedStateGetter((owner, recipeId) => new CollectionMenuModel(owner, recipeId))

/** The model stays in memory when the menu closes, so that the menu shows the recipe lists at once the next time. */
export const useCollectionMenuModel = (recipeId: string | number) => useSharedState(getCollectionMenuModel, recipeId)
