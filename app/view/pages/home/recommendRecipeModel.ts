import { pageOf } from '@/components/content/contentItem'
import { courseLink } from '@/components/content/courseLink'
import { followRow, likeRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { ContentType, getPageType } from '@/core/router/getPageType'
import { CircleFeed, toPosts } from '@/view/shared/CircleFeed'
import type { FeedItem, RecommendRow } from './homeTypes'

/** The home page opens a recipe list as everybody sees it. */
const RECIPE_LISTS: number[] = [ContentType.RECIPE_LIST, ContentType.RECIPE_LIST_ALT]

function linkOf({ contentType, contentId, courseOwnerType: ownerType, courseId = 0, link = '' }: RecommendRow) {
  if (contentType === ContentType.COURSE)
    return (ownerType && courseLink({ educationCourseId: courseId, ownerType })) || link
  if (RECIPE_LISTS.includes(contentType)) return `/collection/${contentId}`
  return link || (getPageType(contentType, contentId) ?? '')
}

export const _recommendDataFilter = pageOf(
  (row: RecommendRow): FeedItem => ({ ...row, key: `${row.contentType}_${row.contentId}`, link: linkOf(row) }),
)

/** The feed of the home page: a selection, what beginners bake, and what is popular in each circle of the community. */
export const recommendRecipeModel = Models.createClass({
  feed: slot<CircleFeed<FeedItem>>(),

  initialize() {
    const selection = new PageHelper<FeedItem>(this, '/recommend/getIndexSelect', _recommendDataFilter)
    const beginners = new PageHelper<FeedItem>(this, '/feed/getMustDo?operation=1', toPosts)
    this.feed = new CircleFeed({
      fixed: [
        { key: 'selection', title: '精选', list: selection },
        { key: 'beginners', title: '新手', list: beginners },
      ],
      tagType: 1,
      tagKey: '/community/getTag',
      createList: (communityId) =>
        new PageHelper<FeedItem>(this, `/feed/getHotByCommunity?operation=1&communityId=${communityId}`, toPosts),
      change: () => this.change(),
    })
  },

  get selectedIndex(): number {
    return this.feed.selectedIndex
  },

  /** Selects a tab and loads it again. */
  fetch(index = 0) {
    return this.feed.fetch(index)
  },

  get() {
    return this.feed.list.get()
  },

  getTag() {
    return this.feed.tagData
  },

  like(index: number) {
    const row = this.get().get('data').get(index)
    return row && likeRow(this.feed.list, row.get('key'), row.get('contentId'))
  },

  reward(index: number) {
    const row = this.get().get('data').get(index)
    return row && rewardRow(this.feed.list, row.get('key'), row.get('contentId'))
  },

  follow(index: number) {
    const row = this.get().get('data').get(index)
    return row && followRow(this.feed.list, row.get('key'), row.get('clientId'))
  },
})
export type recommendRecipeModel = InstanceType<typeof recommendRecipeModel>
