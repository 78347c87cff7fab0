import { is, List } from 'immutable'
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
import { PageHelper } from '@/core/list/PageHelper'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/**
 * A picture with a link, or an ad from the ad network. In the second case, `link` contains the data that `AdSlot`
 * needs.
 */
interface AdLinkItem {
  adLinkItemId: number
  image: string
  link: string
  title: string
}

/** An ad that is shown between two posts in a list. */
export interface AdLink {
  adLinkId: number
  /** 1 for pictures with links, 2 or 3 for ads from the ad network. */
  type: number
  /** Layout of the pictures: 1 for a banner, 2 for a grid with a title. */
  style: number
  title: string
  item: AdLinkItem[]
}

/** A post as the server sends it, with the layout of its card. */
interface PostRow extends ContentRow {
  /** 1 for a small picture next to the title. Otherwise the card has a large picture. */
  style?: number
}
export type PostItem = ContentItem & Pick<PostRow, 'style'>

interface RecommendedPostsResponse extends PaginatedResponse<PostRow> {
  adLink?: AdLink[]
}

/** The server sends `isFollow` as a field of the post, but the cards expect it in `visitClient`. */
const toPostItem = (row: PostRow): PostItem => ({
  ...toContentItem({ ...row, visitClient: { ...row.visitClient, isFollow: row.isFollow } }),
  style: row.style,
})

/** Recommended recipes with ads between them, or the posts of experts, depending on the screen's URL. */
export const recommendMasterModel = Models.createClass({
  isRecommend: false,
  posts: declareField<PageHelper<PostItem>>(),
  ads: List<Immutable<AdLink>>(),
  feedActions: declareField<FeedCellActions>(),

  initialize() {
    this.isRecommend = this.getSegment(1) === 'recommend'
    this.posts = this.isRecommend
      ? new PageHelper(
          this,
          '/recommend/getContent?platform=2',
          (response: RecommendedPostsResponse, isReload?: boolean) => {
            this.storeAds(response.adLink, isReload)
            const data = getPageRows(response).map((row) => ({ ...toPostItem(row), link: `/recipe/${row.contentId}` }))
            return { data, count: response.count }
          },
        )
      : new PageHelper(
          this,
          '/feed/getMasterNew?operation=1',
          ({ content }: { content: PaginatedResponse<PostRow> }) => ({
            data: content.data.map(toPostItem),
            count: content.count,
          }),
        )
    this.feedActions = createFeedActions(() => this.posts)
  },

  /**
   * Stores the ads from a response. Each response lists the ads from the top of the feed, even if its posts are further
   * down. So its ads replace the first stored ones. The others are kept, except on a reload.
   */
  storeAds(adLinks: AdLink[] = [], isReload = false) {
    const ads: List<Immutable<AdLink>> = toImmutable(adLinks)
    const next = isReload ? ads : ads.concat(this.ads.skip(ads.size))
    if (!is(next, this.ads)) this.ads = next
  },

  getData() {
    return this.posts.get()
  },
  fetch() {
    return this.posts.fetch()
  },
})
export type recommendMasterModel = InstanceType<typeof recommendMasterModel>
