import { dataHttp } from '@/core/http/dataHttp'
import { arrayMerge } from '@/core/list/arrayMerge'
import { lasting, useLasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { TaskQueue } from '@/core/list/TaskQueue'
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

  /** Loads the first lists again, in place of all that are held. */
  fetch() {
    return this.load(() => [])
  }

  fetchMore() {
    return this.load(() => this.list.data)
  }

  addRecipeToMenu(menuId: number) {
    return dataHttp.post('/collection/addMenuComponent', { collectionContentId: menuId, contentId: this.recipeId })
  }

  delRecipeFromMenu(menuId: number) {
    return dataHttp.post('/collection/delMenuComponent', { collectionContentId: menuId, childContentId: this.recipeId })
  }

  /** Puts the next page behind the lists that are kept. */
  private load(getKept: () => RecipeMenu[]) {
    return this.taskQueue.run(async () => {
      const kept = getKept()
      const params = { contentId: this.recipeId, pageIndex: kept.length, pageSize: PAGE_SIZE }
      try {
        const page = await dataHttp.get<{ data: RecipeMenu[]; count: number }>('/collection/getMenu', params)
        // A list that has been created meanwhile moves the last one held to the next page.
        const data = arrayMerge(kept, page.data, 'contentId')
        this.list = { data, hasMore: page.data.length > 0 && data.length < page.count }
      } catch (error) {
        this.list = { ...this.list, hasFailed: true }
        throw error
      } finally {
        this.owner.change()
      }
    })
  }
}

const openCollectionMenu = lasting((owner, recipeId) => new CollectionMenuModel(owner, recipeId))

/** One model for each recipe: its sheet opens again with the lists that it had. */
export const useCollectionMenuModel = (recipeId: string | number) => useLasting(openCollectionMenu, recipeId)
