import { whenLoaded } from '@/components/ui/Loading'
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
    recipeCollectionModel: ['changeEditState', 'select', 'selectAll', 'modMenu', 'deleteMenu', 'joinActivity'],
  },

  initialize() {
    this.loadView(whenLoaded(CollectionRecipeView, ({ info }) => info.has('contentId')))
  },

  onShow() {
    this.recipeCollectionModel.fetch()
  },

  deleteRecipe() {
    return this.recipeCollectionModel.delete()
  },

  render() {
    const { recipeCollectionModel } = this
    const collectionData = recipeCollectionModel.get()
    return {
      activityId: recipeCollectionModel.activityId,
      collectionData,
      loading: {
        // The answer for a list that is gone may hold nothing.
        hasFailed: collectionData.get('hasFailed') || !collectionData.get('hasMore'),
        onRetry: () => recipeCollectionModel.fetch(),
      },
      info: recipeCollectionModel.getInfo(),
      isEdited: recipeCollectionModel.recipes.isEdited,
      isSelected: recipeCollectionModel.recipes.isAllSelected,
    }
  },
})
export type CollectionRecipeController = InstanceType<typeof CollectionRecipeController>
