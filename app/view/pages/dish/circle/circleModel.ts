import { type List, Range } from 'immutable'
import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import type { Community } from '@/view/shared/communityModel'
import { followTopic } from '../topic/followTopic'

/** The index of its tab, behind that of the hottest posts. */
const NEWEST = 1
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

const toPosts = ({ content }: CircleFeedPage) => ({
  count: content.count,
  data: content.data.map((row) => ({ ...toContentItem(row), communityHotNum: row.communityHotNum })),
})

const toCircle = ({ community, content, isFollow }: CircleFeedPage) => ({
  ...community,
  title: content.data.at(-1)?.communityName || community.name,
  topic: `circle ${community.communityId}`,
  isFollow: isMarked(isFollow),
})

/** The hottest of each page come first, so that more posts never move those that the user has seen. */
const byHeat = (posts: List<Immutable<CirclePost>>) =>
  Range(0, posts.size, PAGE_SIZE)
    .flatMap((start) => posts.slice(start, start + PAGE_SIZE).sortBy((post) => -post.get('communityHotNum')))
    .toList()

/** The circle that the screen's address names, and its posts. */
export const circleModel = Models.createClass({
  communityId: slot<string | null>(),
  circle: slot<LoadedRecord<ReturnType<typeof toCircle>>>(),
  selectedIndex: NEWEST,
  posts: slot<PageHelper<CirclePost>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.communityId = this.getSegment(1)
    // What the service says of the circle comes with its posts.
    let latest: ReturnType<typeof toCircle>
    this.posts = new PageHelper(
      this,
      withQuery('/feed/getNewByCommunity', { communityId: this.communityId }),
      (answer: CircleFeedPage) => {
        latest = toCircle(answer)
        return toPosts(answer)
      },
      { pageSize: PAGE_SIZE, lastCursor: { key: 'contentId', keyPath: ['contentId'] } },
    )
    this.circle = new LoadedRecord(this, async () => ((await this.posts.fetch()) ? latest : undefined))
    this.feedActions = feedActions(() => this.posts)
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
    return this.circle.fetch()
  },

  /** Follows the circle, or ends that. */
  followCommunity() {
    const { circle, communityId } = this
    return followTopic(circle, circle.get().get('topic'), { communityId })
  },
})
export type circleModel = InstanceType<typeof circleModel>
