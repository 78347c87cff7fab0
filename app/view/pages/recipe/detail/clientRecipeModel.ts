import { List } from 'immutable'
import { addKeyAndLink, type ContentRow, type PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { createRecord, type Immutable } from '@/core/util/immutable'

type RecipeItem = ReturnType<typeof addKeyAndLink<ContentRow>>

const toRecipePage = ({ cookClient }: { cookClient: { recipe: PaginatedResponse<ContentRow> } }) => {
  const { count, data } = cookClient.recipe
  return { count, data: data.map((row) => addKeyAndLink(row)) }
}

const noRecipes: PageState<RecipeItem> = createRecord({
  data: List<Immutable<RecipeItem>>(),
  count: 0,
  hasMore: false,
})

/** Loads more recipes by the author of the recipe on screen. */
export const clientRecipeModel = Models.createClass({
  clientId: 0,
  recipes: declareField<PageHelper<RecipeItem> | undefined>(),

  /** Loads the recipes of the author with the id. Without an id, reloads the current author's recipes. */
  async fetch(clientId?: number) {
    if (clientId && clientId !== this.clientId) {
      this.clientId = clientId
      this.recipes = new PageHelper(this, `/client/getRecipe?clientId=${clientId}`, toRecipePage)
    }
    await this.recipes?.fetch()
  },

  get() {
    return this.recipes?.get() ?? noRecipes
  },
})
export type clientRecipeModel = InstanceType<typeof clientRecipeModel>
