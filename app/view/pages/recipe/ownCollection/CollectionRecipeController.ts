import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { CollectionRecipeView } from './CollectionRecipeView'
import { recipeCollectionModel } from './recipeCollectionModel'

/**
 * The page on which users manage one of their own recipe lists. If the URL has an `activityId`, they can enter the list
 * in that contest.
 */
export const CollectionRecipeController = Controllers.createClass({
  models: { recipeCollectionModel },
  passes: {
    recipeCollectionModel: ['changeEditState', 'select', 'selectAll', 'modMenu', 'deleteMenu', 'joinActivity'],
  },

  initialize() {
    this.loadView(withLoadingPage(CollectionRecipeView, ({ info }) => info.has('contentId')))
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
        // The response for a deleted list may be empty. If so, show an error instead of loading forever.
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
