import type { ContentItem } from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import type { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import type { ClientContentCount } from '../client/clientTypes'
import { createUserContentList, ZERO_COUNTS } from '../client/userContentLists'

/** Index of the initial tab, by the `type` parameter in the URL. Without it, the recipes are selected. */
const INITIAL_TAB_INDEX_BY_TYPE: Record<string, number> = { dishPage: 1, questionPage: 2 }

/** The recipes, dishes, and questions and answers that a user has published. */
export const dishShowModel = Models.createClass({
  clientId: 0,
  clientCount: ZERO_COUNTS,
  lists: declareField<PageHelper<ContentItem>[]>(),
  selectedIndex: 0,
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.clientId = Number(this.getSegment(1))
    this.selectedIndex = INITIAL_TAB_INDEX_BY_TYPE[this.getQueryArgv('type') ?? ''] ?? 0
    this.lists = (['recipe', 'dish', 'questionAndAnswer'] as const).map((kind) =>
      createUserContentList(this, kind, this.clientId, (_, count) => {
        this.clientCount = this.clientCount.merge(count)
      }),
    )
    this.feedActions = createFeedActions(() => this.lists[this.selectedIndex])
  },

  async fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    await Promise.all([this.fetchContentCount(), this.lists[this.selectedIndex].fetch()])
  },

  async fetchContentCount() {
    const count = await fetchData<ClientContentCount>('/client/get', { clientId: this.clientId })
    if (!count) return
    this.clientCount = toImmutable(count)
    this.change()
  },
})
export type dishShowModel = InstanceType<typeof dishShowModel>
