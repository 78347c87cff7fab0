import { List } from 'immutable'
import { type ContentItem, pageOf, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { type Immutable, rec } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { beginRecipe, dropRecipe } from '@/view/shared/beginRecipe'
import { followTopic } from '../topic/followTopic'
import type { Tribe, TribeTalent } from './tribeTypes'

/** Where the posts of each tab come from. */
const PATHS = {
  dish: '/tribe/getDish',
  recipe: '/tribe/getRecipe',
  video: '/tribe/getVideo',
  test: '/tribe/getTest',
  school: '/tribe/getSchool',
}
export type TribeTab = keyof typeof PATHS | 'talent'
export type TribeSort = 'new' | 'hot'

/** Of the service, which numbers circles and tribes apart. */
const TRIBE = 2

const noPosts: PageState<ContentItem> = rec({ data: List<Immutable<ContentItem>>(), hasMore: false, count: 0 })

const toItems = pageOf(toContentItem)

/** The tribe that the screen's address names, with the posts and the people that its tabs show. */
export const tribeModel = Models.createClass({
  tribeId: slot<string | null>(),
  tribe: slot<LoadedRecord<Tribe>>(),
  /** Whether the visitor follows it. */
  follow: slot<LoadedRecord<{ topic: string; isFollow: number | boolean }>>(),

  type: 'dish' as TribeTab,
  sort: 'new' as TribeSort,
  /** The lists that have been on screen, by their address. */
  lists: slot<Map<string, PageHelper<ContentItem>>>(),
  feedActions: slot<FeedCellActions>(),
  talent: slot<LoadedRecord<TribeTalent>>(),

  /** A recipe that has yet to join the tribe; 0 for none. */
  newRecipeId: 0,

  initialize() {
    const tribeId = this.getSegment(1)
    this.tribeId = tribeId
    this.tribe = new LoadedRecord<Tribe>(this, '/tribe/get', { tribeId })
    this.follow = new LoadedRecord(
      this,
      '/community/isFollow',
      { id: tribeId, type: TRIBE },
      ({ isFollow }: { isFollow: number }) => ({ topic: `tribe ${tribeId}`, isFollow: isMarked(isFollow) }),
    )
    this.talent = new LoadedRecord<TribeTalent>(this, '/tribe/getTalent', { tribeId })
    this.lists = new Map()
    this.feedActions = feedActions(() => this.getList() as PageHelper<ContentItem>)
  },

  /** Loads the tribe with what is on screen. */
  fetch() {
    return Promise.all([this.tribe.fetch(), this.fetchContent(), this.follow.fetch()])
  },

  /** Follows the tribe, or ends that. */
  followCommunity() {
    return followTopic(this.follow, this.follow.get().get('topic'), { id: this.tribeId, type: TRIBE })
  },

  /** Shows another tab, or the same one in another order. */
  setType(type: TribeTab, sort: TribeSort) {
    this.type = type
    this.sort = sort
    this.change()
  },

  /** The list on screen. The talents are none. */
  getList() {
    const { type, tribeId, lists } = this
    if (type === 'talent') return
    const sort = type === 'school' ? 'new' : this.sort
    const path = withQuery(PATHS[type], { tribeId, sort })
    const list = lists.get(path) ?? new PageHelper(this, path, toItems)
    lists.set(path, list)
    return list
  },
  getContentData() {
    return this.getList()?.get() ?? noPosts
  },
  fetchContent() {
    return (this.getList() ?? this.talent).fetch()
  },

  /** Begins a recipe in the tribe and opens its editor. After a failure the next call goes on with what is missing. */
  async addNewRecipe() {
    const { tribeId } = this
    this.newRecipeId ||= await beginRecipe()
    const contentId = this.newRecipeId
    if (!contentId || !(await tell('/tribe/addRecipe', { contentId, tribeId }))) return
    this.newRecipeId = 0
    if (this.isOnTop()) await page.go(`/recipe/${contentId}/edit/`)
  },

  /** The tribe has refused the recipe, and nobody has written it. */
  close() {
    dropRecipe(this.newRecipeId)
  },
})
export type tribeModel = InstanceType<typeof tribeModel>
