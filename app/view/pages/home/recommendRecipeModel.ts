import { createPageMapper } from '@/components/content/contentItem'
import { getCourseLink } from '@/components/content/getCourseLink'
import { followRowUser, likeRow, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { ContentType, getPageType } from '@/core/router/getPageType'
import { TabbedFeed, toPosts } from '@/view/shared/TabbedFeed'
import type { FeedItem, RecommendRow } from './homeTypes'

/**
 * The `contentType` of recipe lists that users have created. The home feed links to the public page of such a list, not
 * to the page on which its owner edits it.
 */
const RECIPE_LIST_TYPES: number[] = [ContentType.RECIPE_LIST, ContentType.RECIPE_LIST_ALT]

function getItemLink({ contentType, contentId, courseOwnerType: ownerType, courseId = 0, link = '' }: RecommendRow) {
  if (contentType === ContentType.COURSE)
    return (ownerType && getCourseLink({ educationCourseId: courseId, ownerType })) || link
  if (RECIPE_LIST_TYPES.includes(contentType)) return `/collection/${contentId}`
  return link || (getPageType(contentType, contentId) ?? '')
}

export const _recommendDataFilter = createPageMapper(
  (row: RecommendRow): FeedItem => ({ ...row, key: `${row.contentType}_${row.contentId}`, link: getItemLink(row) }),
)

/**
 * The feed of the home page. The first tab contains recommended content of all types, the second one recipes for
 * beginners. They are followed by a tab for each circle (topic group) of the community, with its popular recipes.
 */
export const recommendRecipeModel = Models.createClass({
  feed: declareField<TabbedFeed<FeedItem>>(),

  initialize() {
    const selection = new PageHelper<FeedItem>(this, '/recommend/getIndexSelect', _recommendDataFilter)
    const beginners = new PageHelper<FeedItem>(this, '/feed/getMustDo?operation=1', toPosts)
    this.feed = new TabbedFeed({
      fixedTabs: [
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

  /** Selects the tab with this index and reloads its rows. */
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
    return row && followRowUser(this.feed.list, row.get('key'), row.get('clientId'))
  },
})
export type recommendRecipeModel = InstanceType<typeof recommendRecipeModel>
