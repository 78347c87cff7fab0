import { Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import type { RecipeListTexts } from './CollectionEditForm'

/** Creates recipe lists, which the API calls menus. */
export const recipeMenuModel = Models.createClass({
  /** Creates a list. Resolves to its id, or to undefined if that failed and the user has seen an error message. */
  addMenu: ({ title, introduce }: RecipeListTexts) =>
    fetchData.post<number>('/collection/addMenu', { title, introduce }),
})
export type recipeMenuModel = InstanceType<typeof recipeMenuModel>
