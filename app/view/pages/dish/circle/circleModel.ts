import { type List, Range } from 'immutable'
import {
  type ContentItem,
  type ContentRow,
  getPageRows,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import type { Community } from '@/view/shared/communityModel'
import { toggleTopicFollow } from '../topic/toggleTopicFollow'

const NEWEST_TAB_INDEX = 1
const PAGE_SIZE = 30

interface PostPopularity {
  communityHotNum: number
}

type CirclePost = ContentItem & PostPopularity

interface Circle extends Community {
  /** The kind of posts that users can add to the circle, e.g. 4 for photos of dishes. */
  isShow: number
}

interface CircleFeedPage {
  isFollow: number
  community: Circle
  content: PaginatedResponse<ContentRow & PostPopularity>
}

const toPosts = ({ content }: CircleFeedPage) => ({
  count: content.count,
  data: content.data.map((row) => ({ ...toContentItem(row), communityHotNum: row.communityHotNum })),
})

const toCircle = ({ community, content, isFollow }: CircleFeedPage) => ({
  ...community,
  title: getPageRows(content).at(-1)?.communityName || community.name,
  topic: `circle ${community.communityId}`,
  isFollow: Boolean(isFollow),
})

/**
 * Sorts posts by popularity, but only within each page of `PAGE_SIZE` posts. That way, loading the next page doesn't
 * move posts that the user has already seen.
 */
const sortPostsWithinPages = (posts: List<Immutable<CirclePost>>) =>
  Range(0, posts.size, PAGE_SIZE)
    .flatMap((start) => posts.slice(start, start + PAGE_SIZE).sortBy((post) => -post.get('communityHotNum')))
    .toList()

/** The circle whose id is in the screen's URL, i.e. the community's posts about one topic. */
export const circleModel = Models.createClass({
  communityId: declareField<string | null>(),
  circle: declareField<LoadedRecord<ReturnType<typeof toCircle>>>(),
  selectedIndex: NEWEST_TAB_INDEX,
  posts: declareField<PageHelper<CirclePost>>(),
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.communityId = this.getSegment(1)
    // There is no separate request for the circle: its data is part of the response with the posts.
    let latest: ReturnType<typeof toCircle>
    this.posts = new PageHelper(
      this,
      withQuery('/feed/getNewByCommunity', { communityId: this.communityId }),
      (response: CircleFeedPage) => {
        latest = toCircle(response)
        return toPosts(response)
      },
      { pageSize: PAGE_SIZE, lastCursor: { key: 'contentId', keyPath: ['contentId'] } },
    )
    this.circle = new LoadedRecord(this, async () => ((await this.posts.fetch()) ? latest : undefined))
    this.feedActions = createFeedActions(() => this.posts)
  },

  /**
   * Returns the lists for the two tabs: the posts sorted by popularity (within each loaded page), and the newest posts
   * first.
   */
  getLists() {
    const newest = this.posts.get()
    return [newest.update('data', sortPostsWithinPages), newest]
  },

  setSelectedIndex(index: number) {
    this.selectedIndex = index
    this.change()
  },
  fetch() {
    return this.circle.fetch()
  },

  followCommunity() {
    const { circle, communityId } = this
    return toggleTopicFollow(circle, circle.get().get('topic'), { communityId })
  },
})
export type circleModel = InstanceType<typeof circleModel>
