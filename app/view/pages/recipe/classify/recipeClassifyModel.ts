import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { ClassifyNode } from '../recipeTypes'

export type ClassifyNodes = List<Immutable<ClassifyNode>>

/** The categories as any screen loaded them last. */
let tree: ClassifyNodes = List()

/** The categories that authors file their recipes in. */
export const recipeClassifyModel = Models.createClass({
  async fetch(get: typeof ask.onTap = ask) {
    const data = await get<{ classify: ClassifyNode[] }>('/classify/getByEditRecipe')
    if (data?.classify) tree = toImmutable(data.classify)
    this.change()
    return tree
  },
  /** For who wants to choose one before they are there. */
  fetchOnTap() {
    return this.fetch(ask.onTap)
  },

  get: () => tree,
})
export type recipeClassifyModel = InstanceType<typeof recipeClassifyModel>
