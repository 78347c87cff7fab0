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
  async fetch() {
    const data = await ask<{ classify: ClassifyNode[] }>('/classify/getByEditRecipe')
    if (!data?.classify) return
    tree = toImmutable(data.classify)
    this.change()
  },

  get: () => tree,
})
export type recipeClassifyModel = InstanceType<typeof recipeClassifyModel>
