import { is, List } from 'immutable'
import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** A picture that leads to a page, or an ad of the ad network, which `link` describes. */
interface AdLinkItem {
  adLinkItemId: number
  image: string
  link: string
  title: string
}

/** What stands between the cards. */
export interface AdLink {
  adLinkId: number
  /** 1 pictures, 2 and 3 ads of the ad network. */
  type: number
  /** Of pictures: 1 a banner, 2 a grid with a title. */
  style: number
  title: string
  item: AdLinkItem[]
}

/** A row that may ask for a layout of its own. */
interface MasterRow extends ContentRow {
  /** 1: a small picture beside the title. */
  style?: number
}
export type MasterItem = ContentItem & Pick<MasterRow, 'style'>

interface Recommended extends Page<MasterRow> {
  adLink?: AdLink[]
}

/** These lists tell beside the viewer's marks whether the viewer follows the author, not among them. */
const toItem = (row: MasterRow): MasterItem => ({
  ...toContentItem({ ...row, visitClient: { ...row.visitClient, isFollow: row.isFollow } }),
  style: row.style,
})

/** By the screen's address: recommended recipes with ads between them, or what experts have posted. */
export const recommendMasterModel = Models.createClass({
  isRecommend: false,
  posts: slot<PageHelper<MasterItem>>(),
  ads: List<Immutable<AdLink>>(),
  feedActions: slot<FeedCellActions>(),

  initialize() {
    this.isRecommend = this.getSegment(1) === 'recommend'
    this.posts = this.isRecommend
      ? new PageHelper(this, '/recommend/getContent?platform=2', (answer: Recommended, isReload?: boolean) => {
          this.takeAds(answer.adLink, isReload)
          const data = answer.data.map((row) => ({ ...toItem(row), link: `/recipe/${row.contentId}` }))
          return { data, count: answer.count }
        })
      : new PageHelper(this, '/feed/getMasterNew?operation=1', ({ content }: { content: Page<MasterRow> }) => ({
          data: content.data.map(toItem),
          count: content.count,
        }))
    this.feedActions = feedActions(() => this.posts)
  },

  /** Each page brings ads for all places from the first on; where it has none the former ones stay. */
  takeAds(adLinks: AdLink[] = [], isReload = false) {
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
