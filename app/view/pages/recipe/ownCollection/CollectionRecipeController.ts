import { Controllers } from '@/core/framework/createClass'
import { CollectionRecipeView } from './CollectionRecipeView'
import { recipeCollectionModel } from './recipeCollectionModel'

/**
 * A recipe list of the user's own, to look after. With `activityId` in the address the user has come to choose a list
 * for that activity.
 */
export const CollectionRecipeController = Controllers.createClass({
  models: { recipeCollectionModel },
  passes: {
    recipeCollectionModel: ['fetch', 'changeEditState', 'select', 'selectAll', 'modMenu', 'deleteMenu', 'joinActivity'],
  },

  initialize() {
    this.loadView(CollectionRecipeView)
  },

  onShow() {
    this.recipeCollectionModel.fetch()
  },

  deleteRecipe() {
    return this.recipeCollectionModel.delete()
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
