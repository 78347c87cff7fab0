import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import type { MenuWords } from '../collect/CollectionEditForm'
import { CollectionRecipeView } from './CollectionRecipeView'
import { recipeCollectionModel } from './recipeCollectionModel'

/**
 * A recipe list of the user's own, to look after. With `activityId` in the address the user has come to choose a list
 * for that activity.
 */
export const CollectionRecipeController = Controllers.createClass({
  models: { recipeCollectionModel },

  initialize() {
    this.loadView(CollectionRecipeView)
  },

  onCreate() {
    return this.recipeCollectionModel.fetch()
  },
  onResume() {
    this.recipeCollectionModel.fetch()
  },

  fetchMore() {
    return this.recipeCollectionModel.fetchMore()
  },
  changeEditState() {
    this.recipeCollectionModel.changeEditState()
  },
  select(key: RowKey) {
    this.recipeCollectionModel.select(key)
  },
  selectAll() {
    this.recipeCollectionModel.selectAll()
  },
  deleteRecipe() {
    return this.recipeCollectionModel.delete()
  },
  modMenu(menu: MenuWords) {
    return this.recipeCollectionModel.modMenu(menu)
  },
  deleteMenu() {
    return this.recipeCollectionModel.deleteMenu()
  },
  joinActivity() {
    return this.recipeCollectionModel.joinActivity()
  },

  render() {
    const { recipeCollectionModel } = this
    return {
      activityId: recipeCollectionModel.activityId,
      collectionData: recipeCollectionModel.get(),
      info: recipeCollectionModel.getInfo(),
      isEdited: recipeCollectionModel.recipes.isEdited,
      isSelected: recipeCollectionModel.recipes.isAllSelected,
    }
  },
})
export type CollectionRecipeController = InstanceType<typeof CollectionRecipeController>
