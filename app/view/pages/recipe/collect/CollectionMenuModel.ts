import { createStore } from 'zustand/vanilla'
import { createModelKey, dropModels, ModelNamespaces, useModel } from '@/core/functionPage/models'
import { dataHttp } from '@/core/http/dataHttp'
import { TaskQueue } from '@/core/list/TaskQueue'
import { onUserLeave } from '@/core/session/userState'
import type { RecipeMenu } from '../recipeTypes'

interface MenuList {
  data: RecipeMenu[]
  hasMore: boolean
  count: number
}

const PAGE_SIZE = 10

/** The user's own recipe lists, each with whether one recipe is in it. */
export class CollectionMenuModel {
  list = createStore<MenuList>(() => ({ data: [], hasMore: true, count: 0 }))
  private taskQueue = new TaskQueue()

  constructor(private recipeId: string) {}

  /** Loads the first lists again, in place of all that are held. */
  fetch() {
    return this.taskQueue.run(async () => {
      const { data, count } = await this.fetchMenu(0)
      this.list.setState({ data, count, hasMore: true })
    })
  }

  fetchMore() {
    return this.taskQueue.run(async () => {
      const held = this.list.getState().data
      const { data } = await this.fetchMenu(held.length)
      this.list.setState({ data: [...held, ...data], hasMore: data.length > 0 })
    })
  }

  addRecipeToMenu(menuId: number) {
    return dataHttp.post('/collection/addMenuComponent', { collectionContentId: menuId, contentId: this.recipeId })
  }

  delRecipeFromMenu(menuId: number) {
    return dataHttp.post('/collection/delMenuComponent', { collectionContentId: menuId, childContentId: this.recipeId })
  }

  private fetchMenu(pageIndex: number) {
    const params = { contentId: this.recipeId, pageIndex, pageSize: PAGE_SIZE }
    return dataHttp.get<Omit<MenuList, 'hasMore'>>('/collection/getMenu', params)
  }
}

const { COLLECTION_MENU } = ModelNamespaces
onUserLeave(() => dropModels(COLLECTION_MENU))

/** One model for each recipe: its sheet opens again with the lists that it had. */
export const useCollectionMenuModel = (recipeId: string) =>
  useModel(createModelKey(COLLECTION_MENU, recipeId), () => new CollectionMenuModel(recipeId))
