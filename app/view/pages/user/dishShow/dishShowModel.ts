import type { ContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import type { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import type { ClientContentCount } from '../client/clientTypes'
import { listWorks, NO_WORKS } from '../client/works'

/** The list that an address asks for, if not the recipes. */
const FIRST_LISTS: Record<string, number> = { dishPage: 1, questionPage: 2 }

/** All that a user has published: recipes, dishes, and questions with answers. */
export const dishShowModel = Models.createClass({
  clientId: 0,
  clientCount: NO_WORKS,
  lists: slot<PageHelper<ContentItem>[]>(),
  selectedIndex: 0,
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.clientId = Number(this.getSegment(1))
    this.selectedIndex = FIRST_LISTS[this.getQueryArgv('type') ?? ''] ?? 0
    this.lists = (['recipe', 'dish', 'questionAndAnswer'] as const).map((kind) =>
      listWorks(this, kind, this.clientId, (_, count) => {
        this.clientCount = this.clientCount.merge(count)
      }),
    )
    this.feedActions = feedActions(() => this.lists[this.selectedIndex])
  },

  /** Shows a list, the selected one if none is named, and loads it and the counts. */
  async fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    await Promise.all([this.fetchContentCount(), this.lists[this.selectedIndex].fetch()])
  },

  async fetchContentCount() {
    const count = await ask<ClientContentCount>('/client/get', { clientId: this.clientId })
    if (!count) return
    this.clientCount = toImmutable(count)
    this.change()
  },
})
export type dishShowModel = InstanceType<typeof dishShowModel>
