import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'

const toDishes = ({ dish }: { dish: Page<ContentRow> }) => ({
  count: dish.count,
  data: dish.data.map((row) => toContentItem(row)),
})

/** What people have baked from the recipe that the screen's address names. */
export const allDishModel = Models.createClass({
  componentData: slot<PageHelper<ContentItem>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.componentData = new PageHelper(this, `/dish/getAll?contentId=${this.getSegment(1)}`, toDishes)
    this.feedActions = feedActions(() => this.componentData)
  },

  getComponentData() {
    return this.componentData.get()
  },
  fetchComponent() {
    return this.componentData.fetch()
  },
})
export type allDishModel = InstanceType<typeof allDishModel>
