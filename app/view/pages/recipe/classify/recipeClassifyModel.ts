import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { ClassifyNode } from '../recipeTypes'

export type ClassifyNodes = List<Immutable<ClassifyNode>>

/** The categories from the last successful request, shared by all screens. */
let classifyTree: ClassifyNodes = List()

/** Loads the tree of categories that authors can choose from. */
export const recipeClassifyModel = Models.createClass({
  async fetch(get: typeof fetchData.onTap = fetchData) {
    const data = await get<{ classify: ClassifyNode[] }>('/classify/getByEditRecipe')
    if (data?.classify) classifyTree = toImmutable(data.classify)
    this.change()
    return classifyTree
  },
  /** Like `fetch`, but also shows an error if there is no network: the user is waiting for the categories. */
  fetchOnTap() {
    return this.fetch(fetchData.onTap)
  },

  get: () => classifyTree,
})
export type recipeClassifyModel = InstanceType<typeof recipeClassifyModel>
