import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'

const toRecipes = ({ cookClient }: { cookClient: { recipe: Page<ContentRow> } }) => ({
  count: cookClient.recipe.count,
  data: cookClient.recipe.data.map((row) => toContentItem({ ...row, image: row.coverImage ? [row.coverImage] : [] })),
})

/** What the leader of the community publishes. */
export const factionModel = Models.createClass({
  recipes: slot<PageHelper<ContentItem>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.recipes = new PageHelper(
      this,
      withQuery('/client/getRecipe', { clientId: settings.factionClientId }),
      toRecipes,
    )
    this.feedActions = feedActions(() => this.recipes)
  },

  getData() {
    return this.recipes.get()
  },
  fetch() {
    return this.recipes.fetch()
  },

  /** Tells the service that the user has seen what is new. */
  fetchFactionMasterDynamic() {
    return http.get('/remind/getFactionMasterDynamic')
  },
})
export type factionModel = InstanceType<typeof factionModel>
