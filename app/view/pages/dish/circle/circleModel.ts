import { type List, Range } from 'immutable'
import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { Community } from '@/view/shared/communityModel'
import { followTopic } from '../topic/followTopic'

/** Where the tabs have them. */
const [, NEWEST] = [0, 1]
const PAGE_SIZE = 30

interface Heat {
  /** How hot the post is in its circle. */
  communityHotNum: number
}

type CirclePost = ContentItem & Heat

interface Circle extends Community {
  /** For which purpose posts can be filed under it: 4 stands for dishes. */
  isShow: number
}

interface CircleFeedPage {
  isFollow: number
  community: Circle
  content: Page<ContentRow & Heat>
}

/** The hottest of each page come first, so that more posts never move those that the user has seen. */
const byHeat = (posts: List<Immutable<CirclePost>>) =>
  Range(0, posts.size, PAGE_SIZE)
    .flatMap((start) => posts.slice(start, start + PAGE_SIZE).sortBy((post) => -post.get('communityHotNum')))
    .toList()

/** The circle that the screen's address names, and its posts. */
export const circleModel = Models.createClass({
  communityId: slot<string | null>(),
  communityData: rec({}) as Immutable<Partial<Circle>>,
  title: '',
  /** Unknown at first. */
  isFollow: slot<boolean | undefined>(),
  selectedIndex: NEWEST,
  posts: slot<PageHelper<CirclePost>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.communityId = this.getSegment(1)
    this.posts = new PageHelper(
      this,
      withQuery('/feed/getNewByCommunity', { communityId: this.communityId }),
      (answer: CircleFeedPage) => this.take(answer),
      { pageSize: PAGE_SIZE, lastCursor: { key: 'contentId', keyPath: ['contentId'] } },
    )
    this.feedActions = feedActions(() => this.posts)
  },

  /** Each answer tells about the circle, too. */
  take({ isFollow, community, content }: CircleFeedPage) {
    this.isFollow = Boolean(isFollow)
    this.communityData = toImmutable(community)
    this.title = content.data.at(-1)?.communityName || community.name || this.title
    const data = content.data.map((row) => ({ ...toContentItem(row), communityHotNum: row.communityHotNum }))
    return { count: content.count, data }
  },

  /** The posts as each tab shows them: the hottest first, and the newest first. */
  getLists() {
    const newest = this.posts.get()
    return [newest.update('data', byHeat), newest]
  },

  setSelectedIndex(index: number) {
    this.selectedIndex = index
    this.change()
  },
  fetch() {
    return this.posts.fetch()
  },
  fetchMore() {
    return this.posts.fetchNext()
  },

  /** Follows the circle, or ends that. */
  async followCommunity() {
    this.isFollow = await followTopic({ communityId: this.communityId }, this.isFollow)
    this.change()
  },
})
export type circleModel = InstanceType<typeof circleModel>
