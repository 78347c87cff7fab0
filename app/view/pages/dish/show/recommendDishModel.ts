import type { ContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { CircleFeed, toPosts } from '@/view/shared/CircleFeed'
import { showTabs } from './showTabs'

const postsOf = (owner: Owner, path: string) => new PageHelper<ContentItem>(owner, path, toPosts)

/** The feed of the community: what the user follows, what has been made from recipes, what is new, and the circles. */
export const recommendDishModel = Models.createClass({
  feed: slot<CircleFeed<ContentItem>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.feed = new CircleFeed({
      fixed: [
        { key: 'followed', title: '关注', list: postsOf(this, '/v2/feed/getFollow') },
        { key: 'homework', title: '作业', list: postsOf(this, '/feed/getNewRecipeDish') },
        { key: 'new', title: '最新', list: postsOf(this, '/v2/feed/getNew?operation=2') },
      ],
      start: showTabs.HOMEWORK,
      tagType: 2,
      tagKey: '/community/getTag?type=2',
      createList: (communityId) => postsOf(this, `/v2/feed/getNewByCommunity?operation=2&communityId=${communityId}`),
      change: () => this.change(),
    })
    this.feedActions = feedActions(() => this.feed.list)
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
  /** The selected tab is known to be empty. */
  hasNothing() {
    return this.get().get('data').isEmpty() && !this.get().get('hasMore')
  },
  /** Selects a tab and loads it again. */
  fetch(selectedIndex = showTabs.HOMEWORK) {
    return this.feed.fetch(selectedIndex)
  },
})
export type recommendDishModel = InstanceType<typeof recommendDishModel>
