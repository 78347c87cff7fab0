import {
  type ContentItem,
  type ContentRow,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'

const toDishes = ({ dish }: { dish: PaginatedResponse<ContentRow> }) => ({
  count: dish.count,
  data: dish.data.map((row) => toContentItem(row)),
})

/** The dishes that users have made from the recipe whose id is in the screen's URL. */
export const allDishModel = Models.createClass({
  componentData: declareField<PageHelper<ContentItem>>(),
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.componentData = new PageHelper(this, `/dish/getAll?contentId=${this.getSegment(1)}`, toDishes)
    this.feedActions = createFeedActions(() => this.componentData)
  },

  getComponentData() {
    return this.componentData.get()
  },
  fetchComponent() {
    return this.componentData.fetch()
  },
})
export type allDishModel = InstanceType<typeof allDishModel>
