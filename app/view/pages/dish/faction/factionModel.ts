import {
  type ContentItem,
  type ContentRow,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'

const toRecipes = ({ cookClient }: { cookClient: { recipe: PaginatedResponse<ContentRow> } }) => ({
  count: cookClient.recipe.count,
  data: cookClient.recipe.data.map((row) => toContentItem({ ...row, image: row.coverImage ? [row.coverImage] : [] })),
})

/** The recipes of the community's leader, who is the user with the id `settings.factionClientId`. */
export const factionModel = Models.createClass({
  recipes: declareField<PageHelper<ContentItem>>(),
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.recipes = new PageHelper(
      this,
      withQuery('/client/getRecipe', { clientId: settings.factionClientId }),
      toRecipes,
    )
    this.feedActions = createFeedActions(() => this.recipes)
  },

  getData() {
    return this.recipes.get()
  },
  fetch() {
    return this.recipes.fetch()
  },

  /** Tells the server that the user has seen the leader's latest recipes. */
  fetchFactionMasterDynamic() {
    return http.get('/remind/getFactionMasterDynamic')
  },
})
export type factionModel = InstanceType<typeof factionModel>
