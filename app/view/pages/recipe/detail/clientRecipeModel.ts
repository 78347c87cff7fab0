import { List } from 'immutable'
import { type ContentRow, linkRow, type Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { type Immutable, rec } from '@/core/util/immutable'

type RecipeItem = ReturnType<typeof linkRow<ContentRow>>

const toRecipes = ({ cookClient }: { cookClient: { recipe: Page<ContentRow> } }) => {
  const { count, data } = cookClient.recipe
  return { count, data: data.map((row) => linkRow(row)) }
}

const noRecipes: PageState<RecipeItem> = rec({
  data: List<Immutable<RecipeItem>>(),
  count: 0,
  hasMore: false,
})

/** The recipes of one author. */
export const clientRecipeModel = Models.createClass({
  clientId: 0,
  recipes: slot<PageHelper<RecipeItem> | undefined>(),

  /** Loads the author's recipes; without an id those of the same author again. */
  async fetch(clientId?: number) {
    if (clientId && clientId !== this.clientId) {
      this.clientId = clientId
      this.recipes = new PageHelper(this, `/client/getRecipe?clientId=${clientId}`, toRecipes)
    }
    await this.recipes?.fetch()
  },

  get() {
    return this.recipes?.get() ?? noRecipes
  },
})
export type clientRecipeModel = InstanceType<typeof clientRecipeModel>
