import { FetchModels } from '@/core/http/FetchModels'

/** The recipe lists of the user's own. */
export const recipeMenuModel = FetchModels.createClass({
  /** Creates a list and gives its id. Throws when the service refuses. */
  addMenu({ title, introduce }: { title: string; introduce: string }) {
    return this.fetchPost<number>('/collection/addMenu', { title, introduce })
  },
})
export type recipeMenuModel = InstanceType<typeof recipeMenuModel>
