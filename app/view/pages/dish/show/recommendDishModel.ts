import type { ContentItem } from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { TabbedFeed, toPosts } from '@/view/shared/TabbedFeed'
import { FeedTabIndex } from './FeedTabIndex'

const createPostList = (owner: ListOwner, path: string) => new PageHelper<ContentItem>(owner, path, toPosts)

/**
 * The tabs of the community feed: posts of followed users, dishes made from recipes, the newest posts, and one tab for
 * each circle (topic).
 */
export const recommendDishModel = Models.createClass({
  feed: declareField<TabbedFeed<ContentItem>>(),
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.feed = new TabbedFeed({
      fixedTabs: [
        { key: 'followed', title: '关注', list: createPostList(this, '/v2/feed/getFollow') },
        { key: 'homework', title: '作业', list: createPostList(this, '/feed/getNewRecipeDish') },
        { key: 'new', title: '最新', list: createPostList(this, '/v2/feed/getNew?operation=2') },
      ],
      defaultIndex: FeedTabIndex.HOMEWORK,
      tagType: 2,
      tagKey: '/community/getTag?type=2',
      createList: (communityId) =>
        createPostList(this, `/v2/feed/getNewByCommunity?operation=2&communityId=${communityId}`),
      change: () => this.change(),
    })
    this.feedActions = createFeedActions(() => this.feed.list)
  },

  get selectedIndex(): number {
    return this.feed.selectedIndex
  },
  getTag() {
    return this.feed.tagData
  },
  get() {
    return this.feed.list.get()
  },
  /** Returns false while the tab is loading for the first time. */
  isSelectedTabEmpty() {
    return this.get().get('data').isEmpty() && !this.get().get('hasMore')
  },
  /** Selects a tab and reloads its posts. */
  fetch(selectedIndex = FeedTabIndex.HOMEWORK) {
    return this.feed.fetch(selectedIndex)
  },
})
export type recommendDishModel = InstanceType<typeof recommendDishModel>
